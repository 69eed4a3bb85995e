/*
 * Turns requests to attack, defend, join, recall or hasten into marches. A request is first
 * resolved to a target, which is where most refusals arise, and send then checks the fief, musters
 * the heroes and starts the march. Battles are not stored apart: they are the marches that
 * leadsBattle picks out, and armies that join one carry a reference to its leader. The snapshot
 * shows a lord his own marches and the battles that threaten him.
 */
import { GameParamsBean } from '@/protocol';
import { integerList } from '@/rules/tables/cells';
import type { Cell } from '@/rules/world/MapConst';
import { area, type Lord, type Realm, refuse } from '../core';
import { itemKind, pay, profileOf, requireOwnFief } from '../model';
import { cityTarget, hastenMarch, MARCH_PACES, musterHeroes, sendHome, startMarch } from '../model/marches/marches';
import { marchBean, stationBean } from '../model/marches/marchRecords';
import {
  ATTACKING,
  DEFENDING,
  leadsBattle,
  type March,
  type MarchTarget,
  marchesBy,
  marchesOf,
  RETURNING,
  STATIONED,
  victimOf,
} from '../model/marches/marchState';
import { legionOf } from '../model/nations/legions';
import { besiegersIn } from '../model/nations/nationFeed';
import { fieldAt } from '../model/world/fields';
import { citiesOf, cityById, isHostileCity } from '../model/world/world';

const CURE_FUND_LEVEL_RATE = 1000;

const battlesIn = (realm: Realm) => marchesOf(realm).filter(leadsBattle);
/**
 * Searches only the lord's own marches, so another lord's march id is refused as if it did not
 * exist.
 */
const ownMarch = (lord: Lord, marchId: number) =>
  marchesBy(lord).find(({ id }) => id === marchId) ?? refuse('部队不存在');

/**
 * A city on the cell takes precedence, and only a cell without one is tried as a field. The ban on
 * the legion therefore applies to cities alone, and its members can still attack fields.
 */
function attackTarget(lord: Lord, { x, y }: Cell): MarchTarget {
  const [city] = citiesOf(lord.realm, (site) => site.x === x && site.y === y);
  if (city && legionOf(lord)?.isAtk) refuse('国家已禁止你的军团攻城');
  if (city) return isHostileCity(lord, city) ? cityTarget(city) : refuse('不能进攻己方的城池');
  const field = fieldAt(lord.realm, { x, y }) ?? refuse('此处没有可以进攻的目标');
  // num counts up towards max: at 2 of 3 the field can still be attacked, at 3 of 3 it is refused
  // until it recovers.
  if (field.num >= field.max) refuse('此处已被掠夺一空，请稍后再来');
  if (field.kind.level > profileOf(lord).level) refuse(`主公达到${field.kind.level}级才能进攻此处`);
  // Fields are found by their cell, so the id is just 0.
  return { kind: 'field', id: 0, x, y };
}

function garrisonTarget(lord: Lord, cityId: number): MarchTarget {
  const city = cityById(lord.realm, cityId) ?? refuse('城池不存在');
  return isHostileCity(lord, city) ? refuse('只能驻防己方的城池') : cityTarget(city);
}

/**
 * Callers work out the target as an argument, so a bad target is refused before the fief or the
 * heroes are looked at. Without a leader the march stands on its own.
 */
function send(lord: Lord, fiefId: number, heroIds: string, errand: number, target: MarchTarget, leader?: March) {
  requireOwnFief(lord, fiefId);
  startMarch(lord, { heroes: musterHeroes(lord, integerList(heroIds), errand), target, errand, leader });
}

export default area({
  snapshot(lord) {
    const { realm } = lord;
    const { city, fief, field } = MARCH_PACES;
    // Only leading marches are looked at, so a battle raises one alarm however many armies have
    // joined it.
    const alarms = battlesIn(realm).filter((leader) => victimOf(realm, leader) === lord);
    return {
      marches: marchesBy(lord).map((march) => marchBean(realm, march)),
      alarmStations: alarms.map((leader) => stationBean(realm, leader)),
      gameParams: GameParamsBean.create({
        move_base_city_seconds: city.base,
        move_base_fief_seconds: fief.base,
        move_base_field_seconds: field.base,
        move_step_city_seconds: city.step,
        move_step_fief_seconds: fief.step,
        move_step_field_seconds: field.step,
        cure_fund_level_rate: CURE_FUND_LEVEL_RATE,
      }),
    };
  },

  requests: {
    battle_attackMapPoint({ lord }, x, y, fiefId, heroIds) {
      send(lord, fiefId, heroIds, ATTACKING, attackTarget(lord, { x, y }));
    },

    hero_defendCity({ lord }, fiefId, heroIds, cityId) {
      send(lord, fiefId, heroIds, DEFENDING, garrisonTarget(lord, cityId));
    },

    battle_getMapPointBattles({ realm }, x, y) {
      const leaders = battlesIn(realm).filter(({ target }) => target.x === x && target.y === y);
      if (leaders.length === 0) refuse('此处的战斗已经结束');
      return { battleStations: leaders.map((leader) => stationBean(realm, leader)) };
    },

    battle_joinBattle({ lord, realm }, stationId, attacking, fiefId, heroIds) {
      // The station id is tried as a siege first. A siege is joined as a fresh march on the same
      // city, without a leader, and so passes through the same checks as a direct attack or
      // garrison.
      const siege = besiegersIn(realm).find(({ id }) => id === stationId)?.target;
      if (siege) {
        const target = attacking ? attackTarget(lord, siege) : garrisonTarget(lord, siege.id);
        send(lord, fiefId, heroIds, attacking ? ATTACKING : DEFENDING, target);
        return;
      }
      const leader = battlesIn(realm).find(({ id }) => id === stationId) ?? refuse('战斗已经结束');
      // An attacker may not join against his own fief, and a defender may not face a battle that
      // he leads himself. The other pairings pass, so a victim can still send troops to his own
      // defence.
      if (attacking ? victimOf(realm, leader) === lord : leader.lordId === lord.id) refuse('不能与自己的部队交战');
      send(lord, fiefId, heroIds, attacking ? ATTACKING : DEFENDING, leader.target, leader);
    },

    hero_callBackMarch({ lord, realm }, _fiefId, marchId) {
      const march = ownMarch(lord, marchId);
      // Without this check a second recall would send an army home that is already on its way
      // there.
      if (march.status === RETURNING) refuse('部队已在回城途中');
      sendHome(realm, march);
    },

    hero_speedUpMarch({ lord, realm }, _fiefId, marchId, itemId) {
      const march = ownMarch(lord, marchId);
      const { effect, name } = itemKind(itemId);
      if (effect.kind !== 'speedUp' || effect.queue !== 'march') refuse(`${name}不能用于行军`);
      // A stationed army has no journey left to shorten, and one that follows a leader cannot be
      // hastened apart from him.
      if (march.status === STATIONED || march.leaderId !== undefined) refuse('这支部队不能加速');
      // The item is used up only after the checks on its kind and on the march, so a refusal there
      // leaves it in the bag.
      pay(lord, { items: { [itemId]: 1 } });
      hastenMarch(realm, march, effect.seconds);
    },
  },
});
