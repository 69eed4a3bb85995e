/*
 * Makes up two-character names at random.
 */
import type { Random } from '../pipeline/random';
import { FAMOUS_HEROES, type Sex } from './heroes';

const SURNAMES = [...'王李张刘陈杨赵周吴徐孙朱胡郭何高林郑梁宋唐韩冯邓曹彭田董袁潘蒋蔡杜程傅沈苏卢姜崔钟陆范'];

const GIVEN_NAMES: Record<Sex, readonly string[]> = {
  male: [...'安邦昌成达德范丰刚恭固广衡弘济坚靖俊凯朗烈茂铭宁谦荣睿韶胜肃泰腾威熙翔信修彦毅勇元昭震忠'],
  female: [...'婉媛瑶英姝娥芷兰莹岚绮昙霜蓉琬璇'],
};

/** An ordinary Han name, which no famous hero bears. */
export function ordinaryName(chance: Random, sex: Sex): string {
  // Both pools are split into single characters.
  const name = chance.pick(SURNAMES) + chance.pick(GIVEN_NAMES[sex]);
  // A clash redraws both characters, so the number of draws taken from `chance` varies.
  return FAMOUS_HEROES.some((hero) => hero.name === name) ? ordinaryName(chance, sex) : name;
}
