/*
 * Describes the two directions of trade between copper and food, and answers what the market page
 * asks of them: the most that can be received, the texts, and why an amount is refused. A
 * Conversion carries its own formulas, text keys and request, so the functions below work for both
 * directions without a case for either.
 */
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { type Question, request } from '@/net';
import type { CommonResponse } from '@/protocol';
import { ResourceLogic } from '@/rules/pricing/ResourceLogic';
import { texts } from '@/rules/text';

const t = texts('ui_market');

/** The market does not trade with a lord who has less than this of what he pays with. */
const LEAST_BALANCE = 100;

export type Staple = 'copper' | 'food';

/** One direction of the trade between copper and food. */
export interface Conversion {
  readonly paid: Staple;
  readonly received: Staple;
  readonly textKeys: Record<'lack' | 'question' | 'success', string>;
  /**
   * What must be paid to receive the amount. Like yieldOf, it is taken out of its object and
   * called bare, so neither may use `this`.
   */
  priceOf(amount: number): number;
  /**
   * What a whole balance would bring; it may be a fraction, which mostReceived rounds down.
   */
  yieldOf(balance: number): number;
  send(amount: number): Question<CommonResponse>;
}

/**
 * The market page tells the directions apart by identity, so use these two constants and not
 * copies.
 */
export const COPPER_TO_FOOD: Conversion = {
  paid: 'copper',
  received: 'food',
  textKeys: { lack: '铜钱不足提示', question: '铜钱转换粮食提示', success: '铜钱转换粮食成功' },
  priceOf: ResourceLogic.copperExchFood,
  yieldOf: ResourceLogic.copperConvertFood,
  send: (amount) => request.resource_changeFood(amount),
};

export const FOOD_TO_COPPER: Conversion = {
  paid: 'food',
  received: 'copper',
  textKeys: { lack: '粮食不足提示', question: '粮食转换铜钱提示', success: '粮食转换铜钱成功' },
  priceOf: ResourceLogic.foodExchCopper,
  yieldOf: ResourceLogic.foodConvertCopper,
  send: (amount) => request.resource_changeCopper(amount),
};

export const nameOf = (staple: Staple) => ResourcesInfo.getResourceName(ResourceKeys[staple]);

export const balanceOf = (staple: Staple) => Resources.instance.getResourcesBeanOFid(ResourceKeys[staple]);

/**
 * Rounded down because amounts are whole: 99 copper at 10 for one food gives 9.
 */
export const mostReceived = ({ paid, yieldOf }: Conversion) => Math.floor(yieldOf(balanceOf(paid)));

export function conversionText(conversion: Conversion, text: keyof Conversion['textKeys'], amount: number): string {
  const { paid, received, textKeys, priceOf } = conversion;
  // The figures are named after the staples, so 50 food for copper fills in copper 500 and food
  // 50.
  return t(`convert_resource_detail.${textKeys[text]}`, { [paid]: priceOf(amount), [received]: amount });
}

/** Why this amount cannot be received, if it cannot. */
export function refusalOf(conversion: Conversion, amount: number): string | undefined {
  // The amount is checked first: 9 copper gives an amount of 0 and this text, while 99 copper
  // gives 9 and reaches the balance check.
  if (amount <= 0) return t('convert_resource_detail.兑换资源为0');
  return balanceOf(conversion.paid) < LEAST_BALANCE ? conversionText(conversion, 'lack', amount) : undefined;
}
