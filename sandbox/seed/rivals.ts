import { DAY_MS, HOUR_MS } from '@/rules/time';
import { upTo } from '../../content/tables/rows';
import { NATIONS } from '../../content/world/nations';
import type { Lord, Realm } from '../core';
import { earn, locationOf, profileOf } from '../model';
import { develop, enlist } from './estate';

/** The computer's lords, mightiest first. */
const NAMES = [
  '袁术 刘表 马腾 陶谦 孔融 王异 刘焉 公孙度 士燮 韩馥 刘虞 张绣 丁原 董白 鲍信 乔瑁 张邈 刘岱 赵娥 张杨',
  '皇甫嵩 曹节 卢植 臧霸 张燕 陈登 田楷 刘勋 华歆 吴苋 韩玄 赵范 刘度 黄祖 笮融 陈瑀 张超 袁遗 潘淑 杨奉',
].flatMap((line) => line.split(' '));

const LADIES = ['王异', '董白', '赵娥', '曹节', '吴苋', '潘淑'];

const FIEF_NAMES = ['庄', '坞', '堡', '寨'];
const FOUNDED_NATIONS = NATIONS.filter(({ founded }) => founded).length;
/** Once every nation has a lord, the rest join the first few. */
const GREAT_NATIONS = 4;
const PORTRAITS_PER_SEX = 6;

/**
 * Faces go round in turn, so that lords who are shown together seldom share one. They start at the second, since a new
 * player has the first. The women's follow the men's.
 */
const portraitOf = (name: string, place: number) =>
  1 + ((place + 1) % PORTRAITS_PER_SEX) + (LADIES.includes(name) ? PORTRAITS_PER_SEX : 0);

function seedRival(lord: Lord, level: number, nationId: number, iconId: number): void {
  const { random, now } = lord.realm;
  develop(lord, level);
  locationOf(lord).fiefName = `${lord.name.slice(0, -1)}家${random.pick(FIEF_NAMES)}`;
  Object.assign(profileOf(lord), {
    nationId,
    iconId,
    createtime: now - level * DAY_MS - random.int(1, 24) * HOUR_MS,
    lastlogintime: now - random.int(1, 48) * HOUR_MS,
  });
  for (const rank of upTo(Math.min(2 + Math.floor(level / 12), 5))) {
    const quality = Math.max(Math.ceil(level / 12) - random.int(0, 1), 1);
    enlist(lord, { quality, level: Math.max(level - 2 * rank, 1) });
  }
  earn(lord, { copper: 10_000 * level, food: 20_000 * level });
}

export function populateRivals(realm: Realm): void {
  for (const [index, name] of NAMES.entries()) {
    const level = 3 + Math.round((NAMES.length - index) * 1.2);
    const nationId = index < FOUNDED_NATIONS ? (index + 1) % FOUNDED_NATIONS : index % GREAT_NATIONS;
    seedRival(realm.createLord({ name }), level, nationId, portraitOf(name, index));
  }
}
