/*
 * Checks the thanks for a gift, the limits and prices that a FavorLedger works out, and the filter
 * that FavorManager applies to heroes. The last test goes through a network event, for which the
 * game has to be started first.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { FavorManager } from '@/game/favor/FavorManager';
import { startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import {
  FavorFilterBean,
  FavorRuleBean,
  HeroFavorLimitBean,
  HeroFavorResponse,
  NetConst,
  SendHeroGiftResponse,
} from '@/protocol';
import { texts } from '@/rules/text';
import { FavorLedger } from './FavorLedger';
import { thanksFor } from './gifts';

beforeAll(() => startTestGame(FavorManager.instance));

// The phrase follows the warmth before the gift: 30/100 is below 0.4, while 40/100 and 80/100 sit
// exactly on their thresholds. A favor of 0 afterwards means the hero joined, so his gain runs to
// the limit: 100 - 80 = 20.
it.each([
  { favor: 30, after: 45, phrases: 'msg_1', gain: 15 },
  { favor: 40, after: 60, phrases: 'msg_2', gain: 20 },
  { favor: 80, after: 0, phrases: 'msg_3', gain: 20 },
])('thanks for a gift from $favor to $after with a gain of $gain', ({ favor, after, phrases, gain }) => {
  const { source } = thanksFor({ name: '张辽', quality: 5 }, { favor, limit: 100 }, after);
  // The phrase is drawn at random, so any of its alternatives will do.
  expect(source).toContain(`(亲密度+${gain})`);
  expect(
    texts('ui_favor')(phrases)
      .split('|')
      .some((phrase) => source.includes(phrase)),
  ).toBe(true);
});

it("takes a hero's limit from a push, else from his last record, else from his quality", () => {
  // The records give hero 1 a limit of 230 and hero 2 first 235, then 240; the undefined entry has
  // to be skipped.
  const ledger = new FavorLedger(
    HeroFavorResponse.create({
      rules: [FavorRuleBean.create({ quality: 4, baseFavorLimit: 200 })],
      heroFavorLimits: [
        undefined,
        ...[1, 2, 2].map((id, index) => HeroFavorLimitBean.create({ id, favorLimit: 230 + 5 * index })),
      ],
    }),
  );
  ledger.change(1, { limit: 260 });
  // A push without a limit must leave the 260 in place.
  ledger.change(1, { popularity: 3 });
  expect([1, 2, 3].map((id) => ledger.standingWith({ id, quality: 4 }).limit)).toEqual([260, 240, 200]);
  // No rule covers quality 6, so the limit falls to 0.
  expect(ledger.standingWith({ id: 4, quality: 6 }).limit).toBe(0);
});

it("prices the day's gifts at nothing, half, and then in full", () => {
  const ledger = new FavorLedger(HeroFavorResponse.create({ gold: 25 }));
  // The price depends on the gifts already made today; half of 25 stays 12.5, unrounded.
  const prices = [0, 1, 2, 3].map((todayGiftCount) => {
    ledger.takeGift(SendHeroGiftResponse.create({ todayGiftCount }));
    return ledger.price;
  });
  expect(prices).toEqual([0, 12.5, 25, 25]);
});

it('offers only the heroes who lie within every range, bounds included', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const wide = { glamourMax: 100, growthMax: 200, intelliMax: 100, manageMax: 100, politicsMax: 100 };
  // Equal bounds of 97 admit only a power of exactly 97, and only if both ends count.
  const filter = FavorFilterBean.create({ ...wide, heroQualityMax: 5, powerMin: 97, powerMax: 97 });
  gameNet.emit(NetConst.Herofavor_getHeroFavorInfo_Reader, HeroFavorResponse.create({ filter }));
  expect(FavorManager.instance.getAllHero().map(({ name }) => name)).toEqual(['马超', '典韦']);
});
