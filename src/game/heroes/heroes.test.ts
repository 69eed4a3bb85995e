/*
 * Checks the hero managers and the trait texts against a test game that is started once for the
 * whole file. Snapshots come in through `logIn` and pushes through `gameNet.emit`, so the
 * managers' own handlers run. The managers are shared instances, so each test first supplies the
 * data it relies on.
 */
import { beforeAll, expect, it } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet } from '@/net';
import {
  HeroBean,
  HeroSkillBean,
  HeroSkillEffectBean,
  HeroSkillListResponse,
  NetConst,
  PlayerInfoBean,
  PlayerSkillBean,
  PlayerSkillUpdate,
  SkillBean,
  UpgradeExpendHeroBean,
} from '@/protocol';
import { HeroInfo } from './HeroInfo';
import { HeroUpgradeDataManager } from './HeroUpgradeDataManager';
import { PlayerSkillManager } from './PlayerSkillManager';
import { placeTraits, traitText, traitTitle } from './traits';

const trait = (condId: number, effectId = 1, level = 1) => HeroSkillBean.create({ condId, effectId, level });
const skill = (id: number, able: boolean, heroIds: number[] = []) =>
  PlayerSkillBean.create({ skill: SkillBean.create({ id, troopId: 1 }), able, heroIds });

beforeAll(() => startTestGame(PlayerSkillManager.instance, HeroUpgradeDataManager.instance));

// Three of the five statuses do not serve, which leaves two heroes in each of the two fiefs, 4 in
// all. Level 45 would give 5 × 45 = 225, but the part that comes from the level stops at 200.
it('counts serving heroes of every fief against a limit that stops at level 40', () => {
  const heros = [0, 3, 5, 10, 13].map((status) => HeroBean.create({ status }));
  logIn({ playerInfo: PlayerInfoBean.create({ level: 45 }), fiefs: [testFief({ heros }), testFief({ heros }, 2)] });
  expect([HeroInfo.instance.getCurrentHeroNum(), HeroInfo.instance.getMaxHeroNum()]).toEqual([4, 200]);
});

// Skill 4 is not held, so its push must leave no trace, while the push for 9 replaces the entry
// and brings hero 1 with it.
it('lists usable skills first, and takes a pushed skill only in place of a held one', () => {
  const skills = PlayerSkillManager.instance;
  logIn({ skills: [skill(7, false), skill(9, true), skill(5, false), skill(3, true)] });
  for (const changed of [skill(4, true, [1]), skill(9, true, [1])]) {
    gameNet.emit(NetConst.PlayerSkillUpdate, PlayerSkillUpdate.create({ skill: changed }));
  }
  // A login that names no skills must not empty the list.
  logIn();
  expect(skills.getTroopSkill([1]).map((entry) => entry.skill?.id)).toEqual([3, 9, 5, 7]);
  expect(skills.getHeroSkill(1)?.skill?.id).toBe(9);
});

// Conditions 1 and 2 share a weather, so the first one wins. Condition 99 has no weather text,
// which turns into NaN and matches no place.
it('keeps each trait beside its own weather, whatever is missing, doubled or unknown', () => {
  const [anyWeather, alsoAnyWeather, snow, unknown] = [trait(1), trait(2), trait(49), trait(99)];
  expect(placeTraits([snow, unknown, undefined, anyWeather, alsoAnyWeather])).toEqual([
    anyWeather,
    undefined,
    undefined,
    undefined,
    snow,
  ]);
});

it('words a trait at its level, which counts from 0 to 10', () => {
  const levels = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  const herosEffect = [
    HeroSkillEffectBean.create({ id: 1, name: '猛攻', desc: `攻击增加\${num}%`, levels }),
    HeroSkillEffectBean.create({ id: 2, desc: '士气提高', levels }),
  ];
  gameNet.emit(NetConst.Hero_getHeroSkillList_Reader, HeroSkillListResponse.create({ herosEffect }));

  // Level 12 is cut to 10 before its numeral is looked up.
  expect([0, 12].map((level) => traitTitle(trait(1, 1, level)))).toEqual(['猛攻.零', '猛攻.十']);
  // The step after level 10 would be 11, yet the value stays at that of level 10.
  expect(String(traitText('next', trait(1, 1, 10)))).toBe('下一等级\n战斗中满足条件—全天气\n攻击增加10%');
  expect(String(traitText(0, trait(1, 1, 0)))).toBe('全天气：攻击增加0%');
  // A text that contains "提高" loses its percent sign.
  expect(String(traitText(0, trait(1, 2, 3)))).toBe('全天气：士气提高3');
});

// A new hero has no hones, so both costs with count 1 apply. They are clamped to 100 and 0;
// without the lower bound the sum would be 95.
it('asks for no more sacrifices than a screen can draw, whatever the server says', () => {
  const upgradeExpendHeroBeans = [2 ** 31 - 1, -5].map((heroCount) =>
    UpgradeExpendHeroBean.create({ count: 1, heroCount }),
  );
  logIn({ upgradeExpendHeroBeans });
  expect(HeroUpgradeDataManager.instance.getUpgradeNeedHeroCount(HeroBean.create())).toBe(100);
});
