/*
 * Answers the requests that rename, equip, staff and dismiss heroes. A handler looks up its hero
 * through heroOf, idleHeroOf or spareHeroOf, makes its checks, and leaves the change itself to the
 * model. Deeds are emitted last, so listeners find the change already made. In a seasoned realm, a
 * new lord with an account also gets his veterans here.
 */
import { type HeroBean, HeroConstants, HeroSkillEffectBean, SimpleCommHeroBean } from '@/protocol';
import { TRAIT_EFFECTS } from '../../content/tables/traits';
import { area, type Context, deeds, type Lord, refuse } from '../core';
import {
  appointDeputy,
  assignTroops,
  carrySkill,
  DEPUTY_SLOTS,
  deputiesOf,
  equipKind,
  grant,
  HERO_FRAGMENT,
  heroOf,
  idleHeroOf,
  type Piece,
  partWith,
  pieceOf,
  playerItems,
  requireLearnable,
  skillRecords,
  spareHeroOf,
  takeOrBuy,
  troopLimit,
  updateHero,
  updatePiece,
  wornBy,
} from '../model';
import { seedVeterans } from '../seed/veterans';

declare module '../core/deeds' {
  interface Deeds {
    deputyAppointed: { heroId: number };
    equipmentWorn: { heroId: number; equipId: string };
    skillLearned: { heroId: number; skillId: number };
  }
}

const SKILL_ITEM = 'zhongjixingjunfu';
/** From this growth on, a dismissed hero leaves fragments behind. */
const FRAGMENT_GROWTH = 68;

/**
 * Two pieces compete for the same place on a hero when this value is equal.
 */
const partOf = (piece: Piece) => equipKind(piece.equipId).part;

/**
 * Serves both the first appointment and a replacement, since the column says which place is filled
 * and a deputy already there has to make way.
 */
function appoint({ lord }: Context, _fiefId: number, col: number, heroId: number, deputyId: number): undefined {
  appointDeputy(lord, heroOf(lord, heroId), col, deputyId);
  deeds.emit(lord, 'deputyAppointed', { heroId });
}

/** The client does this for the hero it shows, but not for one from whom a piece is taken. */
function releaseSurplus(lord: Lord, hero: HeroBean): void {
  // The limit reflects the equipment worn now, so this must run after the piece has been moved. If
  // it falls from 500 to 450, a hero with 480 soldiers keeps 450 of the same troop.
  const limit = troopLimit(lord, hero);
  if (hero.currTroop > limit) assignTroops(lord, hero, hero.troopId, limit);
}

/** What a hero is given and called: deputies, a skill, equipment, soldiers and his name. */
export default area({
  newLord(lord) {
    if (lord.realm.seasoned && lord.account !== undefined) seedVeterans(lord);
  },

  snapshot: (lord) => ({ skills: skillRecords(lord) }),

  requests: {
    hero_getHeroSkillList: () => ({ herosEffect: TRAIT_EFFECTS.map((effect) => HeroSkillEffectBean.create(effect)) }),

    hero_alterName({ lord }, _fiefId, heroId, name) {
      // Trimming serves only the test for a blank name: the name is stored as sent, and spaces
      // around it count towards the length.
      if (name.trim() === '' || name.length > HeroConstants.MAX_HERO_NAME_LENGTH) refuse('武将名称不合法');
      updateHero(lord, idleHeroOf(lord, heroId), { name });
    },

    hero_kick({ lord }, _fiefId, heroId) {
      const hero = spareHeroOf(lord, heroId);
      partWith(lord, hero);
      // The hero object is still at hand after partWith, so his growth and quality can be read
      // here. A growth of exactly 68 already earns fragments.
      if (hero.growth < FRAGMENT_GROWTH) return {};
      // The yield is the square of the quality: a hero of quality 3 leaves 9 fragments.
      const items = { [HERO_FRAGMENT]: hero.quality ** 2 };
      grant(lord, { items });
      return { playerItem: playerItems(items) };
    },

    hero_setTroop({ lord }, _fiefId, heroId, troopId, count) {
      assignTroops(lord, idleHeroOf(lord, heroId), troopId, count);
    },

    hero_getCommissionInfo: ({ lord }, _fiefId, heroId) => ({
      rulelist: DEPUTY_SLOTS,
      list: deputiesOf(lord, heroOf(lord, heroId)).map(({ deputy, col }) =>
        SimpleCommHeroBean.create({ ...deputy, col }),
      ),
    }),
    hero_commission: appoint,
    hero_changeCommission: appoint,

    skill_onHero({ lord }, _fiefId, heroId, skillId) {
      const hero = heroOf(lord, heroId);
      // This check comes before the item is taken, so a skill the hero cannot learn costs nothing.
      requireLearnable(lord, hero, skillId);
      takeOrBuy(lord, SKILL_ITEM);
      carrySkill(lord, hero, skillId);
      deeds.emit(lord, 'skillLearned', { heroId, skillId });
    },
    skill_downHero({ lord }, heroId) {
      // Without a skill id, carrySkill leaves the hero with no skill. The item spent on learning
      // it is not given back here.
      carrySkill(lord, heroOf(lord, heroId));
    },

    equip_onHero({ lord }, _fiefId, heroId, pieceId) {
      const hero = idleHeroOf(lord, heroId);
      const piece = pieceOf(lord, pieceId);
      if (hero.level < equipKind(piece.equipId).requireLevel) refuse('武将等级不足');
      // A heroId of 0 means that nobody wears the piece. The former wearer must be idle too, and
      // he is looked up before anything changes, so a refusal leaves both heroes as they were.
      const formerWearer = piece.heroId > 0 ? idleHeroOf(lord, piece.heroId) : undefined;
      // The piece itself is left out, so putting on what the hero already wears replaces nothing.
      const replaced = wornBy(lord, heroId).find((worn) => worn !== piece && partOf(worn) === partOf(piece));
      if (replaced) updatePiece(lord, replaced, { heroId: 0 });
      updatePiece(lord, piece, { heroId });
      // Only now has the former wearer lost the piece, so only now does his troop limit show it.
      if (formerWearer) releaseSurplus(lord, formerWearer);
      deeds.emit(lord, 'equipmentWorn', { heroId, equipId: piece.equipId });
    },

    equip_downHero({ lord }, _fiefId, heroId, pieceId) {
      const piece = pieceOf(lord, pieceId);
      // This also refuses a piece that nobody wears, because its heroId is 0.
      if (piece.heroId !== idleHeroOf(lord, heroId).id) refuse('武将没有佩戴该装备');
      updatePiece(lord, piece, { heroId: 0 });
    },
  },
});
