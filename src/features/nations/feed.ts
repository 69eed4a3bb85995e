/*
 * Turns one nation event into the rich sentence and the coloured status word of a feed entry. A
 * bean with acBean counts as a decided siege, and one without it as an attack still under way, so
 * both functions test acBean first.
 */
import { NationInfo } from '@/game/nations/NationInfo';
import type { NationStatBean } from '@/protocol';
import { CITY_TAKEN, DEFENCE_FAILED } from '@/rules/nations/outcomes';
import { colored, type RichContent, texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';

const t = texts('ui-nation');

const OUTCOME_TEXTS: Record<number, string> = {
  [CITY_TAKEN]: 'nation_status.城池被攻占',
  [DEFENCE_FAILED]: 'nation_status.攻城战守城失败',
};
const RED = '#ff0000';

const parties = (cityId: number, nationId: number, legionName = '') => ({
  city: colored(RED, CityInfo.instance.getName(cityId)),
  nation: colored(RED, NationInfo.instance.getName(nationId)),
  'legion.name': `【${legionName}】`,
});

export function eventText({ acBean, bsBean }: NationStatBean): RichContent {
  if (acBean) {
    const key = OUTCOME_TEXTS[acBean.type];
    // A type outside OUTCOME_TEXTS has no sentence, so the text is empty, though eventStatus still
    // reports 失败 for it.
    return key ? t.rich(key, parties(acBean.cityId, acBean.nationId, acBean.legionName)) : '';
  }
  const city = bsBean?.target?.city;
  if (!city) return '';
  return t.rich('nation_status.发起攻城战', parties(city.id, city.nationId, bsBean.startPlayer?.legionName));
}

export function eventStatus({ acBean }: NationStatBean): { text: string; color: string } {
  if (!acBean) return { text: '进行中', color: '#f6e492' };
  return acBean.type === CITY_TAKEN ? { text: '成功', color: '#18eb0e' } : { text: '失败', color: '#eb0e0e' };
}
