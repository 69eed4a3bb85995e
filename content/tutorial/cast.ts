/*
 * Gathers the people who speak in the tutorial, each with a name, a portrait number and a look.
 * Famous heroes are looked up by name in the game's own tables, while ordinary folk bring their
 * number and the features that differ from a kindly scholar.
 */
import { HERO_LOOKS } from '../people/heroes';
import { HAIR, type Look, SKIN } from '../people/Look';
import { lookOf } from '../people/looks';
import { FAMOUS_HEROES } from '../tables/heroes';

export interface Speaker {
  name: string;
  icon: number;
  look: Look;
}

function famous(name: string): Speaker {
  const icon = FAMOUS_HEROES.find((hero) => hero.name === name)?.portrait ?? 0;
  const look = HERO_LOOKS.get(icon);
  // CAST is filled while the module loads, so a hero without a look stops the import at once and
  // not some later scene.
  if (!look) throw new Error(`${name} is no famous hero`);
  return { name, icon, look };
}

/** Those who are no heroes have numbers beyond every portrait's. */
const commoner = (name: string, icon: number, look: Partial<Look>): Speaker => ({
  name,
  icon,
  look: lookOf(icon, 'scholar', { mood: 'kind', ...look }),
});

export const CAST = {
  adviser: famous('黄月英'),
  liaoHua: famous('廖化'),
  liuBei: famous('刘备'),
  guanYu: famous('关羽'),
  zhangFei: famous('张飞'),
  zhaoYun: famous('赵云'),
  guanHai: famous('管亥'),
  elder: commoner('田老丈', 901, {
    age: 'old',
    hair: HAIR.white,
    beard: 'long',
    headgear: 'kerchief',
    cloth: '#8a7350',
  }),
  smith: commoner('铁匠蒲元', 902, {
    age: 'grown',
    hair: HAIR.black,
    jaw: 'square',
    skin: SKIN.tanned,
    mood: 'proud',
    beard: 'bristling',
    headgear: 'headband',
    dress: 'pelt',
  }),
  healer: commoner('华佗', 903, { age: 'old', hair: HAIR.grey, beard: 'wisps', headgear: 'topknot', cloth: '#4f8a72' }),
};
