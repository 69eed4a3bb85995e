import type { ItmeType } from '@/protocol';
import { assets } from './assets';

/** An id or a picture name as it came from a table or the wire; an absent one shows the fallback. */
type PictureId = string | number | undefined;

const DEFAULT_ICON = 'icon/defaults';
const HERO_FOLDER = 'icon/hero_icon/';
const TILE_FOLDER = 'filed/';
const MALE_PORTRAITS = 6;

/** Makes the function that gives the URL of a picture of one kind, by its id. */
function pictures(prefix: string, fallback = DEFAULT_ICON) {
  return (id: PictureId): string => assets.url(`${prefix}${id}`) ?? assets.url(fallback) ?? '';
}

/** The id picks among the three stand-ins of its range, so that a hero keeps one face from render to render. */
function standInPortrait(id: PictureId): number {
  const number = id === '' ? Number.NaN : Number(id);
  if (number < 200) return 168;
  if (number < 300) return 297 + (Math.floor(number) % 3);
  return 323;
}

const portraitInstead = (id: PictureId) => pictures(HERO_FOLDER)(standInPortrait(id));

function preload(url: string | undefined): void {
  if (url) new Image().src = url;
}

/** The URL of each game thing's picture. A picture that the asset index lacks gives a fallback, never a dead link. */
export const AssetConst = {
  defaultIcon: DEFAULT_ICON,

  init(): void {
    preload(assets.url(DEFAULT_ICON));
  },

  /** Apart from `init`, so that the world map's tiles don't hold up the sign-in form. */
  preloadTiles(): void {
    for (const path of assets.list(TILE_FOLDER)) preload(assets.url(path));
  },

  /** Any picture by its whole path, or the default icon. */
  getAllRes: pictures(''),

  getHeroUrl: (id: PictureId): string => assets.url(`${HERO_FOLDER}${id}`) ?? portraitInstead(id),

  /** What to show for one of these pictures that could not be fetched. */
  instead(url: string): string {
    const [, folder, id] = /\/(hero_icon\/|activity\/icon_)([^/]+)\.\w+$/.exec(url) ?? [];
    if (!folder) return AssetConst.getAllRes(DEFAULT_ICON);
    return folder === 'hero_icon/' ? portraitInstead(id) : AssetConst.getActivityUrl(0);
  },

  /** A lord's skill that has no emblem shows the troops that it is for. */
  getSkillUrl: (id: PictureId, troopId: PictureId): string =>
    assets.url(`icon/skill/${id}`) ?? AssetConst.getTroopIdUrl(troopId),

  /** The name that `getPlayerIconUrl` takes, from a portrait number: the men come first, then the women. */
  getPlayerIconNum: (number: number): string =>
    number <= MALE_PORTRAITS ? `nan_${number}` : `nv_${number - MALE_PORTRAITS}`,

  /** For lists that mix items, equipment, troops and resources. */
  LoadSp: (icon: PictureId, kind: ItmeType): string => AssetConst[REWARD_PICTURES[kind]](icon),

  getPlayerIconUrl: pictures('icon/player_head/'),
  getItemUrl: pictures('icon/item_icon/'),
  getEquipUrl: pictures('icon/equip_icon/'),
  getEquipHeadUrl: pictures('icon/equip/head_'),
  getPlayerHalfUrl: pictures('icon/player_half/'),
  getFiefUrl: pictures('icon/fief/'),
  getWeatherUrl: pictures('icon/weather/'),
  getFightTypeUrl: pictures('icon/fighttype/'),
  getNationIconUrl: pictures('icon/guojia_icon/'),
  getTroopIdUrl: pictures('icon/bingzhong_icon/'),
  getTroopIdUrl2: pictures('icon/troop_icon/'),
  getTroopIdHalfUrl: pictures('icon/bingzhong_half_icon/'),
  getTechIdUrl: pictures('icon/tech/'),
  getBuildSmallUrl: pictures('icon/build_small/'),
  getVipUrl: pictures('icon/vip_icon/'),
  getActivityUrl: pictures('icon/activity/icon_', 'icon/activity/icon_0'),
  getActivityTitleUrl: pictures('icon/activity/title_'),
  getActivityDailyBgUrl: pictures('icon/activity/daily_bg_'),
  getCityUrl: pictures('icon/city_icon/castle'),
  getCitySceneUrl: pictures('scene/city/'),
  getCityEffectUrl: pictures('icon/city_icon/city_effect_'),
  getCityFlagUrl: pictures('icon/city_icon/flag_'),
  getHeroTypeUrl: pictures('icon/hero/type_'),
  getHeroHeadUrl: pictures('icon/hero/head_'),
  getHeroCityBoxUrl: pictures('icon/hero/city_box_'),
  getHeroFightBoxUrl: pictures('icon/hero/fight_box_'),
  getMoneyUrl: pictures('icon/money_icon/'),
  getArrayListUrl: pictures('icon/arraylist_icon/'),
  getBuildUrl: pictures('icon/buildtype/'),
  getBattleTarget: pictures('icon/battletarget_icon/'),
  getBuffHalf: pictures('icon/buff_half/'),
  getRechargeGold: pictures('icon/recharge/gold_'),
  getInternalUrl: pictures('icon/Internal_icon/'),
  getFiledUrl: pictures(TILE_FOLDER),
  getCreateNationNormalUrl: pictures('icon/create_nation_icon/normal_'),
  getCreateNationSelectedUrl: pictures('icon/create_nation_icon/selected_'),
};

const REWARD_PICTURES = {
  hero: 'getHeroUrl',
  item: 'getItemUrl',
  resource: 'getMoneyUrl',
  equip: 'getEquipUrl',
  troop: 'getTroopIdUrl',
} as const satisfies Record<ItmeType, string>;
