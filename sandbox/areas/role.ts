/*
 * Lets a lord change his name and portrait and redeem gift codes. Checks come before any change,
 * so a refused request leaves him as he was.
 */
import { TextUtils } from '@/rules/text';
import { area, lordState, refuse } from '../core';
import { freeLordName } from '../login/lordName';
import { grant, type Reward, rewardFields, updateProfile } from '../model';

const PORTRAITS = 12;
const NAME_LENGTH = { min: 2, max: 7 };
const GIFT_CODES = new Map<string, Reward>([
  ['TAOYUAN', { gold: 100, silver: 500, items: { shennongfu: 1, lianbingfu: 1 } }],
]);

const redeemedBy = lordState('giftCodes', (): string[] => []);

export default area({
  requests: {
    user_getRandomPlayerName: ({ realm }) => ({ playerName: freeLordName(realm) }),

    user_changePlayerName({ lord, realm }, name) {
      if (name.length < NAME_LENGTH.min || name.length > NAME_LENGTH.max) refuse('名称长度不符合要求');
      if (TextUtils.filterSpecialSign(name) || TextUtils.Block_word_stock(name)) refuse('名称含有不能使用的字');
      // A free name falls back to the lord himself, so a free name and his own present name both
      // pass; only another lord's is refused.
      if ((realm.lordByName(name) ?? lord) !== lord) refuse('该名称已被使用');
      lord.name = name;
      updateProfile(lord, {});
    },

    user_changeIcon({ lord }, iconId) {
      if (iconId < 1 || iconId > PORTRAITS) refuse('没有这个形象');
      updateProfile(lord, { iconId });
    },

    item_openCard({ lord }, typed) {
      // The tidied form is what gets looked up and remembered, so typing the code in another case
      // does not redeem it twice.
      const code = typed.trim().toUpperCase();
      const gift = GIFT_CODES.get(code) ?? refuse('兑换码无效');
      if (redeemedBy(lord).includes(code)) refuse('该兑换码已经使用过了');
      // Noted in the lord's own list, so another lord can still use the same code.
      redeemedBy(lord).push(code);
      grant(lord, gift);
      const { gold, silver, items } = rewardFields(gift);
      return { gold, silver, items };
    },
  },
});
