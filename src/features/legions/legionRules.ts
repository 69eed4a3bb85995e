import { type LegionBean, LegionConstants, type LegionShopBean, type PlayerInfoBean } from '@/protocol';
import { sortFromStart } from '@/rules/exchangeSort';
import { LANDLESS_MEMBER_LIMIT } from '@/rules/legions/limits';
import { type Markup, texts } from '@/rules/text';

const t = texts('ui_legion');
const { TITLE_DUJUN, TITLE_LEADER } = LegionConstants;

/** Greater than any time or level, so that what it multiplies decides first. */
const DECISIVE = 2 ** 45;

export const isRecruiting = ({ cityNum, currMember }: LegionBean) => cityNum > 0 || currMember < LANDLESS_MEMBER_LIMIT;

/** The greater `weight` comes first. */
export const MEMBER_ORDERS: readonly { label: string; weight: (member: PlayerInfoBean) => number }[] = [
  { label: '在线排序', weight: ({ online, lastlogintime }) => Number(online) * DECISIVE + lastlogintime },
  { label: '等级排序', weight: ({ level }) => level },
  { label: '贡献排序', weight: ({ legionContribution }) => legionContribution },
  { label: '官职排序', weight: ({ legionTitle, level }) => legionTitle * DECISIVE + level },
];

export const sortMembers = (members: readonly PlayerInfoBean[], order: number) =>
  sortFromStart(members, (member) => -(MEMBER_ORDERS[order]?.weight(member) ?? 0));

/** What a member's card offers. Whether the viewer outranks him is for the server to say. */
export function rightsOver(member: PlayerInfoBean, viewer: PlayerInfoBean) {
  const rank = member.playerId === viewer.playerId ? 0 : viewer.legionTitle;
  return { transfer: rank === TITLE_LEADER, manage: rank === TITLE_LEADER || rank === TITLE_DUJUN };
}

/** `value` is in hundredths of a percent. A kind of bonus that has no text gives no line. */
export function bonusLine(type: number, value: number): Markup | undefined {
  const key = `legion_add.${type}`;
  return t.maybe(key) === undefined ? undefined : t.rich(key, { value: value / 100 });
}

/** How well a city's walls or supplies stand. */
export function gradeOf(value: number, cap: number) {
  const share = cap > 0 ? value / cap : 0;
  if (share >= 0.7) return { text: '高', color: '#18eb0e' };
  return share >= 0.3 ? { text: '中', color: '#ebc80e' } : { text: '低', color: '#eb0e0e' };
}

export const isSoldOut = ({ count, countMax }: LegionShopBean) => countMax > 0 && count >= countMax;
