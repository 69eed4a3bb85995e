import { type Lord, refuse } from '../../core';
import { isUnderTruce } from '../lord/buffs';
import { notify } from '../social/herald';
import { fiefTarget, musterHeroes, startMarch } from './marches';
import { homeGuard } from './marchRecords';
import { ATTACKING, type March } from './marchState';

/** Sets out against another lord's fief, whose alarm sounds. Without a choice of heroes, the home guard goes. */
export function raid(lord: Lord, victim: Lord, heroIds = homeGuard(lord).map(({ id }) => id)): March {
  if (victim === lord) refuse('不能掠夺自己的封地');
  if (isUnderTruce(lord)) refuse('免战期间不能掠夺他人');
  if (isUnderTruce(victim)) refuse('对方正在免战');
  const heroes = musterHeroes(lord, heroIds, ATTACKING);
  const march = startMarch(lord, { heroes, target: fiefTarget(victim), errand: ATTACKING });
  // In his city the victim may see no more of the alarm than its red glow.
  notify(victim, `急报：${lord.name}率军来袭！请到世界地图查看军情。`);
  return march;
}
