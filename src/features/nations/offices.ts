/*
 * Reads offices and titles out of a TitleInfoResponse and decides what the player may do with
 * them. postsOf fixes the four civil posts in one order for its callers, and offerFor uses it to
 * tell elected posts from titles earned by promotion. offerFor expects the sorted ladder that
 * ladderOf returns.
 */
import {
  type NationBean,
  NationConstants,
  type PlayerInfoBean,
  present,
  type TitleBean,
  type TitleInfoResponse,
} from '@/protocol';

/** One of the four elected civil posts. A vacant one has no holder. */
interface Post {
  readonly label: string;
  readonly titleId: number;
  readonly holder: string | undefined;
  readonly icon: number;
}

/** In order of rank. */
export function postsOf(titles: TitleInfoResponse): readonly [chancellor: Post, preceptor: Post, ...Post[]] {
  return [
    { label: '丞 相', titleId: titles.daChenXiangJieId, holder: titles.daChenXiangName, icon: titles.daChenXiangIcon },
    { label: '太 师', titleId: titles.taishiJieId, holder: titles.taishiName, icon: titles.taishiIcon },
    { label: '太 傅', titleId: titles.taifuJieId, holder: titles.taifuName, icon: titles.taifuIcon },
    { label: '司 徒', titleId: titles.situJieId, holder: titles.situName, icon: titles.situIcon },
  ];
}

export const chiefGeneralOf = ({ fightRanks, daDuduJieId }: TitleInfoResponse) =>
  present(fightRanks).find(({ titleId }) => titleId === daDuduJieId);

/** The default realm is nobody's to manage. */
export function mayManage(player: PlayerInfoBean, nation: NationBean, titles: TitleInfoResponse | undefined): boolean {
  if (nation.nationId === NationConstants.NATION_0) return false;
  if (nation.playerId === player.playerId) return true;
  // The king is recognised without the titles, but an officer can't be until they have arrived.
  if (!titles) return false;
  // Of the four civil posts, only the first two carry the right to manage.
  const holdsPost = [titles.daChenXiangJieId, titles.taishiJieId].includes(player.titleId);
  return holdsPost || chiefGeneralOf(titles)?.titleId === player.titleFightId;
}

/** The civil titles, lowest first. */
export const ladderOf = (titles: TitleInfoResponse | undefined): TitleBean[] =>
  present(titles?.nextTitles).sort((a, b) => a.titleId - b.titleId);

type TitleOffer = 'election' | 'salary' | 'promotion' | 'nothing';

/** What the player can do about a title of the ladder. */
export function offerFor({ titleId }: TitleBean, titles: TitleInfoResponse, ladder: readonly TitleBean[]): TitleOffer {
  const current = titles.currTitle?.titleId ?? 0;
  // Tested first, so an elected post offers its election even to the player who holds it.
  if (postsOf(titles).some((post) => post.titleId === titleId)) return 'election';
  if (titleId === current) return 'salary';
  // The top of the ladder can't be reached by promotion. With titles 0, 1 and 2, no posts among
  // them and 0 current, 0 offers salary, 1 promotion and 2 nothing.
  return titleId > current && titleId !== ladder.at(-1)?.titleId ? 'promotion' : 'nothing';
}
