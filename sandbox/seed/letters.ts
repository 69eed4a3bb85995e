/*
 * Fills a lord's mailbox. In a seasoned realm he first gets a letter and the accounts of two
 * raids, which are fought out by the real battle code between his first heroes and a rival's; the
 * welcome with its gifts goes to every lord, last. The heroes of both sides must be there before
 * the raids are told.
 */
import { BattleConstants } from '@/protocol';
import type { Lord } from '../core';
import { armyOf, dropResult, fiefCard, type Reward, rosterOf, sendMail } from '../model';
import { writeReport } from '../model/battle/battleReport';
import { writeSummary } from '../model/battle/battleSummary';
import { keepReport } from '../model/battle/reports';
import { type Combatant, Skirmish } from '../model/battle/Skirmish';

const ARMY_SIZE = 4;
const BASE_EXP = 120;
const PLUNDER: Reward = { exp: 640, copper: 12_500, food: 26_000, merit: 45, items: { caishenfu: 1 } };

/**
 * The first four heroes of the roster, in its order; a shorter roster gives a smaller host.
 */
const hostOf = (lord: Lord) =>
  armyOf(
    lord,
    rosterOf(lord)
      .slice(0, ARMY_SIZE)
      .map(({ id }) => id),
  );

/** The report of a battle before the player's time, which therefore costs and yields nothing now. */
function pastRaid(lord: Lord, enemyName: string, viewerAttacks: boolean): void {
  const enemy = lord.realm.lordByName(enemyName);
  // Without a lord of that name in the realm, no mail is sent.
  if (!enemy) return;
  const [own, other] = [hostOf(lord), hostOf(enemy)];
  // Attackers come first, defenders second, so the sides swap with the viewer's part.
  const skirmish = new Skirmish([viewerAttacks ? own : other], [viewerAttacks ? other : own], lord.realm.random);
  // A defender wins when the attackers have not: false === false gives true.
  const won = skirmish.attackersWon === viewerAttacks;
  // Only a raid that the viewer led and won has plunder; a successful defence yields nothing.
  const gains = won && viewerAttacks ? PLUNDER : {};
  const telling = {
    field: 'plain',
    weather: 1,
    viewerAttacks,
    gains,
    // A hero with 30 kills is shown 120 + 30 = 150 experience.
    expOf: ({ kills }: Combatant) => BASE_EXP + kills,
  } as const;
  sendMail(lord, {
    title: `${viewerAttacks ? `掠夺${enemy.name}的封地` : '防守'}${won ? '胜利' : '失败'}`,
    text: writeSummary(skirmish, lord, enemy.name, telling),
    report: keepReport(lord.realm, writeReport(skirmish, telling)),
    spoils: dropResult(gains, BattleConstants.TYPE_BATTLE_FIEF),
    enemyFief: viewerAttacks ? undefined : fiefCard(enemy),
  });
}

export function seedLetters(lord: Lord): void {
  if (lord.realm.seasoned) {
    sendMail(lord, {
      from: '孔融',
      title: '北海来书',
      text: `${lord.name}将军足下：\n久闻将军治军有方，百姓安堵。今四方未靖，愿与将军互为唇齿。他日路过北海，当扫榻以待。`,
    });
    pastRaid(lord, '袁术', false);
    pastRaid(lord, '张燕', true);
  }
  sendMail(lord, {
    title: '恭迎主公',
    text: '主公亲启：\n天下纷乱，正是英雄建功之时。特备薄礼，助主公早成大业。\n\n另附兑换码 TAOYUAN，点击左上角头像，在“设置”中即可兑换。',
    reward: { gold: 50, copper: 5000, food: 5000, items: { caishenfu: 1, zhangu: 1 } },
  });
}
