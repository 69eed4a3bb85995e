/*
 * Joins a battle at a station, on the side that isAttack selects. The mission takes its type from
 * what is being fought over, and with it the texts and the march pace of an ordinary attack on
 * such a target.
 */
import { request } from '@/net';
import type { BattleStationBean, BattleTargetBean, HeroBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { closeView, PanelConst } from '@/ui';
import { type Defences, Mission, type MissionTarget } from './Mission';
import { fiefInView, getHeroIds } from './orders';

function aimOf(target: BattleTargetBean | undefined): [kind: number, target: MissionTarget] {
  // The first part that is present decides, in the order city, fief, field. Whatever is left
  // counts as a resource point, even a missing target, which then has neither name nor cell and a
  // march time of 0.
  const { city, fief, field, resourcePoint } = target ?? {};
  if (city) return [Mission.MISSION_CITY, { name: CityInfo.instance.getName(city.id), cell: city }];
  if (fief) return [Mission.MISSION_FIEF, { name: fief.fiefName, cell: fief }];
  if (field) return [Mission.MISSION_FIELD, { name: FieldInfo.instance.getName(field.type), cell: field }];
  return [Mission.MISSION_RESOURCES, { name: resourcePoint?.point?.allianceFlag, cell: resourcePoint?.field }];
}

/** Joins either side of a battle that is about to be fought. */
export class JoinStationBattleMission extends Mission {
  /**
   * Overrides the base time that pace would give for the borrowed type, so a battle over a city
   * counts the city's step alone.
   */
  protected override readonly hasBaseTime = false;

  constructor(
    defences: Defences,
    private readonly station: BattleStationBean,
    private readonly isAttack: boolean,
  ) {
    const [kind, target] = aimOf(station.target);
    super(kind, { ...target, defences });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.battle_joinBattle(this.station.id, this.isAttack, fiefInView(), getHeroIds(heroes));
  }

  /**
   * The battle's view is closed only for a player who was still waiting when the server accepted.
   */
  protected override leadOn() {
    closeView(PanelConst.BattleInfoView);
  }
}
