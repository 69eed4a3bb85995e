import { sumBy } from '../numbers';
import { type Attributes, attributesFrom } from './attributes';
import { HeroPropertyDrawSix } from './HeroPropertyDrawSix';

/** A deputy's attributes, and the shares of them that his slot passes on. */
interface Posting {
  deputy: Attributes;
  rule: Attributes;
}

/** What deputies add to their hero. The fractions of several are added up before the rest is dropped. */
export function deputyBonus(...postings: readonly Posting[]): Attributes {
  return attributesFrom((attribute) => {
    const shares = sumBy(postings, ({ deputy, rule }) => deputy[attribute] * rule[attribute]);
    return Math.floor(shares / HeroPropertyDrawSix.Hero_Legatus_Ratio);
  });
}
