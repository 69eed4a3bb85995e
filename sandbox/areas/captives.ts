/*
 * Lets a lord release captives or talk them into his service. Both persuasion requests check what
 * kind of captive it is, work out the price and pass the payment to persuade as a callback.
 * persuade then rolls once, and the captive joins, loses loyalty or flees.
 */
import { type HeroBean, HeroConstants } from '@/protocol';
import { HeroUtil } from '@/rules/heroes/HeroUtil';
import { HeroLogic } from '@/rules/pricing/HeroLogic';
import { area, deeds, type Lord, refuse } from '../core';
import {
  heroOf,
  idleHeroOf,
  isPupil,
  pay,
  proclaimHero,
  profileOf,
  removeHero,
  requireHeroPlace,
  updateHero,
  updateProfile,
  vipLevel,
  vipRule,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    persuasionTried: { won: boolean };
  }
}

const { HERO_STATUS_IDLE, HERO_STATUS_MY_CAPTIVE, HERO_STATUS_LEGEION_CAPTIVE, MAX_LOYALTY } = HeroConstants;
const STAMINA_COST = 10;
/** With this success coefficient nobody refuses. */
const CERTAIN_SUCCESS = 150;
/** Each failure costs a captive this much of his patience, which his loyalty stands for. Out of it, he flees. */
const LOYALTY_LOST = MAX_LOYALTY / 2;

/**
 * The exact status keeps the two kinds apart: a legion's captive cannot be released or persuaded
 * through the requests for the lord's own.
 */
function captiveOf(lord: Lord, heroId: number, status: number): HeroBean {
  const hero = heroOf(lord, heroId);
  return hero.status === status ? hero : refuse(`${hero.name}不是俘虏`);
}

function persuade(lord: Lord, captive: HeroBean, persuaderId: number, payUp: () => void) {
  const persuader = idleHeroOf(lord, persuaderId);
  if (persuader.strength < STAMINA_COST) refuse(`${persuader.name}体力不足`);
  requireHeroPlace(lord);
  // Payment waits until the persuader's stamina and the free hero place are checked, so a refusal
  // there costs nothing. From here on the price is spent, even if the captive says no.
  payUp();
  updateHero(lord, persuader, { strength: persuader.strength - STAMINA_COST });

  // A coefficient of 90 gives odds of 0.6, and a VIP boost of 10 percent lifts them to 0.7. For a
  // pupil the roll is skipped and the captive agrees.
  const odds = HeroUtil.getSuccess(persuader, captive) / CERTAIN_SUCCESS;
  const result =
    isPupil(lord) || lord.realm.random.chance(odds + vipRule(vipLevel(lord)).boostPersuadeHeroPercent / 100);
  // A captive at full loyalty drops to half on the first failure and flees on the second. One who
  // is already at half or below flees on the first.
  const flee = !result && captive.loyalty <= LOYALTY_LOST;
  if (result) updateHero(lord, captive, { status: HERO_STATUS_IDLE, loyalty: MAX_LOYALTY, inLegionTime: 0 });
  else if (flee) removeHero(lord, captive);
  else updateHero(lord, captive, { loyalty: captive.loyalty - LOYALTY_LOST });
  if (result) proclaimHero(lord, captive);
  deeds.emit(lord, 'persuasionTried', { won: result });
  return { result, flee };
}

export default area({
  requests: {
    hero_release({ lord }, _fiefId, captiveId) {
      removeHero(lord, captiveOf(lord, captiveId, HERO_STATUS_MY_CAPTIVE));
    },

    hero_persuadeHero({ lord }, _fiefId, captiveId, withGold, persuaderId) {
      const captive = captiveOf(lord, captiveId, HERO_STATUS_MY_CAPTIVE);
      const cost = withGold
        ? { gold: HeroLogic.persuadeNeedGold(captive, profileOf(lord).level) }
        : { copper: HeroLogic.persuadeNeedCopper(captive) };
      return persuade(lord, captive, persuaderId, () => pay(lord, cost));
    },

    hero_persuadeLegionHero({ lord, now }, _fiefId, captiveId, persuaderId) {
      const captive = captiveOf(lord, captiveId, HERO_STATUS_LEGEION_CAPTIVE);
      if (now < captive.inLegionTime + HeroConstants.LEGION_HERO_CAPTRUE_TIME) refuse('展示期结束后可劝降');
      const { legionMoney, legionParNum } = profileOf(lord);
      const cost = HeroLogic.legionPersuadeNeedLegionMoney(legionParNum);
      if (legionMoney < cost) refuse('军团币不足');
      // The count rises in the same update that takes the money, also when the persuasion fails,
      // and the next price is worked out from it.
      return persuade(lord, captive, persuaderId, () =>
        updateProfile(lord, { legionMoney: legionMoney - cost, legionParNum: legionParNum + 1 }),
      );
    },
  },
});
