/*
 * Records the state of a lord's fief when he logs out, and hands that record back when the client
 * asks about his time away. The record covers his stores, queued buildings, techs under way,
 * troops in production and wounded.
 */
import {
  OffBuildingBean,
  OffInjureTroopBean,
  OffLinkBean,
  type OffLinkResponse,
  OffTechBean,
  OffTroopBean,
  present,
} from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { area, type Lord, lordState } from '../core';
import { fiefOf, resourcesOf, techsOf, woundedTroops } from '../model';

/**
 * Empty until the first logout, so a lord who has never left gets an empty reply. Each logout
 * replaces the record before it.
 */
const departureOf = lordState('departure', (): Partial<OffLinkResponse> => ({}));

/** The stores, and what is under way. */
function stateOfAffairs(lord: Lord): OffLinkBean {
  const { buildings, production } = fiefOf(lord);
  return OffLinkBean.create({
    ...resourcesOf(lord),
    offBuildingList: buildings
      .filter(isInBuildQueue)
      .map(({ position, type, level }) => OffBuildingBean.create({ pos: position, type, level })),
    offTechList: techsOf(lord)
      .filter(({ finishTime }) => finishTime > 0)
      .map(({ type, level }) => OffTechBean.create({ id: type, level })),
    offTroopList: production
      .flatMap(({ produces }) => present(produces))
      .map(({ type, curr, number }) => OffTroopBean.create({ type, curcount: curr, totcount: number })),
    offInjureTroopList: woundedTroops(lord).map(({ troopId, count }) =>
      OffInjureTroopBean.create({ type: troopId, count }),
    ),
  });
}

export default area({
  afterLogout: (lord) => departureOf.set(lord, { time: lord.realm.now, oldbean: stateOfAffairs(lord) }),
  requests: { hero_getOffLine: ({ lord }) => departureOf(lord) },
});
