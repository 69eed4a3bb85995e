import { VipData } from '@/game/player/VipData';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { type HeroBean, HeroConstants } from '@/protocol';
import { texts } from '@/rules/text';

const t = texts('language_hero');

const HEROES_PER_LEVEL = 5;
const MOST_HEROES_FROM_LEVEL = 200;
const NOT_SERVING: readonly number[] = [
  HeroConstants.HERO_STATUS_MY_CAPTIVE,
  HeroConstants.HERO_STATUS_STORAGE,
  HeroConstants.HERO_STATUS_LEGEION_CAPTIVE,
];

/** Whether a hero of the fief counts as the player's own: captives and stored heroes do not. */
export const isServing = ({ status }: HeroBean) => !NOT_SERVING.includes(status);

/** Whether a hero serves the player on his own. A deputy is in no list, and cannot be looked after. */
export const isOnRoster = (hero: HeroBean) => isServing(hero) && hero.parentsId === 0 && hero.isGet === 0;

/** The words and colours of hero codes, and the count of heroes. An unknown code has no text. */
export class HeroInfo {
  static readonly instance = new HeroInfo();

  getNameColor(quality: number): string | undefined {
    return t.maybe(`名称颜色.${quality}`);
  }

  getJobTroop(jobTroop: number, short = false): string | undefined {
    return t.maybe(`${short ? '职业单' : '职业'}.${jobTroop}`);
  }

  getLevel(level: number): string {
    return t('等级', { level });
  }

  getLv(level: number): string {
    return t('lv', { level });
  }

  getNameWithRebirth({ name = '', rebirthCount = 0 }: Partial<Pick<HeroBean, 'name' | 'rebirthCount'>>): string {
    return rebirthCount > 0 ? `${name}+${rebirthCount}` : name;
  }

  /** `time` is the hour at which a famous hero who is still to come appears. */
  getFuncHeroStatus(status: number, time?: number): string | undefined {
    return t.maybe(`名将活动名将状态.${status}`, { time });
  }

  getFuncHeroStatusColor(status: number): string | undefined {
    return t.maybe(`名将活动名将状态颜色.${status}`);
  }

  getCurrentHeroNum(): number {
    return FieldData.instance.allHeros.filter(isServing).length;
  }

  getMaxHeroNum(): number {
    const fromLevel = Math.min(HEROES_PER_LEVEL * playerRecord.value.level, MOST_HEROES_FROM_LEVEL);
    return fromLevel + VipData.instance.getMaxHeroCount();
  }
}
