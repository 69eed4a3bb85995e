/*
 * Defines the table columns of each leaderboard and how its leader is presented. Most columns are
 * plain cells that read one field; place() adds the medal and pictured() sets a picture beside a
 * text. The functions in leaders turn a board's first line into what Champion shows. The column
 * arrays are built once, when the module loads, but names and picture URLs are looked up as cells
 * are drawn.
 */
import type { ComponentChildren } from 'preact';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { NationInfo } from '@/game/nations/NationInfo';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { AssetConst } from '@/platform/AssetConst';
import type {
  PlayerInfoBean,
  RankHeroBean,
  RankLegionBean,
  RankNationBean,
  TitleHonorRankBean,
  TitlePrestigeRankBean,
} from '@/protocol';
import { Glyph, Picture, Row, type TableColumn } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { JobEmblem } from '@/widgets/heroes/HeroPortrait';
import { LordPortrait, lordFigureUrl } from '@/widgets/LordPortrait';
import { RankMedal } from '@/widgets/RankMedal';
import type { Leader } from './Champion';

type Columns<Line> = readonly TableColumn<Line>[];

const PICTURE_SIZE = 60;
const LACQUER = '#7c1d14';

/**
 * The rank is read through a function because the beans differ: the nations' lines call it
 * ranking, the others rank.
 */
function place<Line>(rankOf: (line: Line) => number): TableColumn<Line> {
  return { title: '排名', width: 120, cell: (line) => <RankMedal rank={rankOf(line)} /> };
}

/**
 * Both callbacks get the whole line, so picture and text may use different fields. The result is a
 * plain column object that a caller can spread to add more, as the job column does with its width.
 */
function pictured<Line>(
  title: string,
  picture: (line: Line) => ComponentChildren,
  text: (line: Line) => ComponentChildren,
): TableColumn<Line> {
  const cell = (line: Line) => (
    <Row gap={12}>
      {picture(line)}
      {text(line)}
    </Row>
  );
  return { title, align: 'left', cell };
}

const face = (iconId: number) => <LordPortrait iconId={iconId} size={PICTURE_SIZE} />;

function emblem(nationId: number | undefined) {
  // Only undefined means that there is no nation. An id of 0 still gets its picture, which a plain
  // truth test would drop. Otherwise the result is false, which Preact draws as nothing.
  return nationId !== undefined && <Picture src={AssetConst.getNationIconUrl(nationId)} size={PICTURE_SIZE} />;
}

/** The nations' board names them and gives no id. */
function nationNamed(name: string | undefined): number | undefined {
  // Searches the nation table for the exact name at each call, and the first match wins. A name
  // without a match gives undefined, and the callers then show no picture.
  return [...NationInfo.instance.table.values()].find((nation) => nation.name === name)?.nationId;
}

export const LORD_COLUMNS: Columns<PlayerInfoBean> = [
  place(({ rank }) => rank),
  pictured(
    '君主名称',
    ({ iconId }) => face(iconId),
    ({ playerName }) => playerName,
  ),
  { title: '等级', tone: 'gold', cell: ({ level }) => level },
  pictured(
    '国家',
    ({ nationId }) => emblem(nationId),
    ({ nationId }) => NationInfo.instance.getName(nationId),
  ),
  { title: '城池', width: 200, cell: ({ cityCount }) => cityCount },
];

/**
 * Pairs of column title and bean field. The const assertion keeps the field names literal, so
 * hero[field] is checked against RankHeroBean; as plain strings they couldn't index it.
 */
const HERO_FIGURES = [
  ['统率', 'manage'],
  ['武力', 'power'],
  ['智力', 'intelli'],
  ['内政', 'politics'],
  ['魅力', 'glamour'],
] as const;

/**
 * The job column spreads a pictured one and adds a width. The columns from HERO_FIGURES follow at
 * the end in their own order, so the pair with 'power' becomes a column of width 100 that shows
 * hero.power.
 */
export const HERO_COLUMNS: Columns<RankHeroBean> = [
  place(({ rank }) => rank),
  { title: '武将', cell: ({ heroName, quality }) => <HeroName hero={{ name: heroName, quality }} /> },
  { title: '等级', width: 100, tone: 'gold', cell: ({ heroLv }) => heroLv },
  { title: '君主', cell: ({ playerName }) => playerName },
  {
    ...pictured(
      '职业',
      ({ jobTroop }) => <JobEmblem jobTroop={jobTroop} size={44} />,
      ({ jobTroop }) => HeroInfo.instance.getJobTroop(jobTroop),
    ),
    width: 150,
  },
  ...HERO_FIGURES.map(([title, field]) => ({ title, width: 100, cell: (hero: RankHeroBean) => hero[field] })),
];

export const NATION_COLUMNS: Columns<RankNationBean> = [
  place(({ ranking }) => ranking),
  pictured(
    '国家名称',
    ({ name }) => emblem(nationNamed(name)),
    ({ name }) => name,
  ),
  { title: '城池数量', cell: ({ cityCount }) => cityCount },
  { title: '成员', tone: 'gold', cell: ({ population }) => population },
  { title: '胜利次数', cell: ({ winCount }) => winCount },
  { title: '胜率', cell: ({ winRate }) => winRate },
];

export const MERIT_COLUMNS: Columns<TitlePrestigeRankBean> = [
  place(({ rank }) => rank),
  { title: '君主名称', cell: ({ name }) => name },
  { title: '战功', tone: 'gold', cell: ({ prestige }) => prestige },
];

export const HONOR_COLUMNS: Columns<TitleHonorRankBean> = [
  place(({ rank }) => rank),
  { title: '君主名称', cell: ({ name }) => name },
  { title: '声望', tone: 'gold', cell: ({ honor }) => honor },
];

export const LEGION_COLUMNS: Columns<RankLegionBean> = [
  place(({ rank }) => rank),
  { title: '名称', cell: ({ legionName }) => legionName },
  { title: '等级', cell: ({ level }) => level },
  { title: '城池评分', tone: 'gold', cell: ({ scores }) => scores },
];

const trophy = (src: string) => <Picture src={src} size={210} />;

/** How the head of each kind of board is shown. */
export const leaders = {
  // The one kind of leader with a figure, which Champion passes on as the subject of its showcase;
  // the others bring an emblem as its content.
  lord: ({ playerName, iconId }: PlayerInfoBean): Leader => ({ name: playerName, figure: lordFigureUrl(iconId) }),
  hero: ({ heroName, jobTroop }: RankHeroBean): Leader => ({
    name: heroName,
    emblem: trophy(AssetConst.getHeroTypeUrl(jobTroop)),
  }),
  nation: ({ name }: RankNationBean): Leader => {
    const nationId = nationNamed(name);
    // A nation that isn't found by name keeps its caption but has no emblem.
    return { name, emblem: nationId !== undefined && trophy(AssetConst.getNationIconUrl(nationId)) };
  },
  // The emblem is the picture of the resource that the board ranks by, so of the leader's line
  // only the name is used.
  merit: ({ name }: TitlePrestigeRankBean): Leader => ({
    name,
    emblem: trophy(AssetConst.getMoneyUrl(ResourceKeys.merit)),
  }),
  honor: ({ name }: TitleHonorRankBean): Leader => ({
    name,
    emblem: trophy(AssetConst.getMoneyUrl(ResourceKeys.honor)),
  }),
  // Needs no picture URL: the emblem is a glyph, drawn at the same size as the trophies.
  legion: ({ legionName }: RankLegionBean): Leader => ({
    name: legionName,
    emblem: <Glyph icon="banner" size={210} color={LACQUER} />,
  }),
};
