import { type CommHeroRuleBean, type HeroBean, HeroConstants, HeroSkillBean, present } from '@/protocol';
import { attributesFrom } from '@/rules/heroes/attributes';
import { deputyBonus } from '@/rules/heroes/deputies';
import { type Lord, lordState, refuse } from '../../core';
import { updatePiece, wornBy } from '../lord/equipment';
import { isPlaced } from './formations';
import { assignTroops, heroesOf, idleHeroOf, removeHero, updateHero } from './heroes';
import { DEPUTY_SLOTS } from './heroRules';

/** The slot of each deputy, by his id. Whom he serves is in his own record. */
const slotsOf = lordState('deputies', (): Record<number, number> => ({}));

const slotRule = (col: number) => DEPUTY_SLOTS.find((rule) => rule.col === col) ?? refuse('没有这个副将栏');

export function deputiesOf(lord: Lord, hero: HeroBean) {
  return heroesOf(lord)
    .filter(({ parentsId }) => parentsId === hero.id)
    .map((deputy) => ({ deputy, col: slotsOf(lord)[deputy.id] ?? 0 }));
}

/** A hero who can be given up or made a deputy. */
export function spareHeroOf(lord: Lord, heroId: number): HeroBean {
  const hero = idleHeroOf(lord, heroId);
  return isPlaced(lord, heroId) ? refuse(`${hero.name}已有任命`) : hero;
}

/** The hero's figures once a deputy has come (1) or gone (-1). */
function withDeputy(hero: HeroBean, deputy: HeroBean, rule: CommHeroRuleBean, sign: 1 | -1): Partial<HeroBean> {
  const bonus = deputyBonus({ deputy, rule });
  const shares = ({ condId, effectId }: HeroSkillBean) =>
    present(deputy.skills).some((trait) => trait.condId === condId && trait.effectId === effectId);
  return {
    ...attributesFrom((attribute) => hero[attribute] + sign * bonus[attribute]),
    skills: present(hero.skills).map((trait) =>
      shares(trait) ? HeroSkillBean.create({ ...trait, level: trait.level + sign }) : trait,
    ),
  };
}

function release(lord: Lord, deputy: HeroBean): void {
  updateHero(lord, deputy, { parentsId: 0, status: HeroConstants.HERO_STATUS_IDLE });
}

/** Whoever held the slot is free again. The newcomer hands in his soldiers and his equipment. */
export function appointDeputy(lord: Lord, hero: HeroBean, col: number, deputyId: number): void {
  const rule = slotRule(col);
  const deputy = spareHeroOf(lord, deputyId);
  if (hero.level < rule.level) refuse('副将栏尚未解锁');
  if (deputy === hero || hero.parentsId !== 0 || deputy.quality < rule.quality || deputy.jobTroop !== hero.jobTroop) {
    refuse('该武将不能担任此副将');
  }
  if (deputiesOf(lord, deputy).length > 0) refuse(`${deputy.name}麾下已有副将`);

  const former = deputiesOf(lord, hero).find((posting) => posting.col === col)?.deputy;
  if (former) {
    Object.assign(hero, withDeputy(hero, former, rule, -1));
    release(lord, former);
  }
  assignTroops(lord, deputy, deputy.troopId, 0);
  for (const piece of wornBy(lord, deputy.id)) updatePiece(lord, piece, { heroId: 0 });
  slotsOf(lord)[deputy.id] = col;
  updateHero(lord, deputy, { parentsId: hero.id, status: HeroConstants.HERO_STATUS_COMMISSION });
  updateHero(lord, hero, withDeputy(hero, deputy, rule, 1));
}

/** A hero leaves for good; his deputies stay with the lord. */
export function partWith(lord: Lord, hero: HeroBean): void {
  for (const { deputy } of deputiesOf(lord, hero)) release(lord, deputy);
  removeHero(lord, hero);
}
