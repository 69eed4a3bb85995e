import { sumBy } from '../numbers';

/** A hero's five attributes, in the order of every screen and of the request that spends points. */
export const ATTRIBUTES = ['power', 'manage', 'intelli', 'glamour', 'politics'] as const;

export type Attribute = (typeof ATTRIBUTES)[number];
export type Attributes = Record<Attribute, number>;

export const ATTRIBUTE_NAMES: Record<Attribute, string> = {
  power: '武力',
  manage: '统率',
  intelli: '智力',
  glamour: '魅力',
  politics: '政治',
};

/** For the cards that list a hero's growth among his attributes. */
export const FIGURE_NAMES = { ...ATTRIBUTE_NAMES, growth: '成长' };

export function attributesFrom(figure: (attribute: Attribute) => number): Attributes {
  return {
    power: figure('power'),
    manage: figure('manage'),
    intelli: figure('intelli'),
    glamour: figure('glamour'),
    politics: figure('politics'),
  };
}

export const totalOf = (values: Attributes) => sumBy(ATTRIBUTES, (attribute) => values[attribute]);
