/*
 * Builds the marches, the joined battle and the promised hero that the tutorial shows, out of
 * numbered entries in the siege's texts. Each march is a garrison with a single hero; ownMarches()
 * and enemyMarch() add owner, side and place to it. battleOf() then sums up marches already
 * fighting as the bean that the battle view displays.
 */
import { Player } from '@/game/player/Player';
import { FieldData } from '@/game/state/FieldData';
import {
  BattleStationBean,
  BattleTargetBean,
  HeroBean,
  MapMarchBean,
  MarchHeroesBean,
  present,
  SiegeBattleTroopsBelongs,
  SimpleCityFieldBean,
  SimpleCityMapHeroBean,
} from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { GARRISONED, troopsOf } from '@/rules/siege/marches';
import { texts } from '@/rules/text';
import { CITY, type Owner, systemOwner } from './battlefield';

const t = texts('SiegeBattle');
const { Attack_City, Defense_City } = SiegeBattleTroopsBelongs;

/**
 * Kept outside the player's ids, because the mock battle takes an id it does not find in his list
 * for the enemy's.
 */
export const ENEMY = 0;
/**
 * The script's pick steps count on this order: march 3 is pointed at as row 2.
 */
const OWN_MARCHES = [1, 2, 3, 4, 5, 6, 7];
export const CITY_TYPE = 1;

const textOf = (key: string) => t(`siegebattleGuide_${key}`);
/**
 * The figures are stored as text, so a missing or wordy entry gives NaN and no error.
 */
const numberOf = (key: string) => Number.parseInt(textOf(key), 10);

export const cityName = () => textOf('cityname');
export const segmentCountOf = ({ id }: MapMarchBean) => numberOf(`heroSegmentCount.${id}`);

/**
 * The given fields are spread last and so win over the defaults, the garrisoned state among them.
 */
function garrison(id: number, fields: Partial<MapMarchBean>): MapMarchBean {
  const name = textOf(`heroName.${id}`);
  // Serves as both count and maximum, so a march starts at full strength.
  const troopCount = numberOf('heroTroopNum');
  const hero = SimpleCityMapHeroBean.create({
    name,
    quality: numberOf(`heroQuality.${id}`),
    level: numberOf('heroLv'),
    iconId: numberOf(`heroIcon.${id}`),
    troopId: numberOf('heroTroopId'),
    troopCount,
    troopMax: troopCount,
  });
  const state = numberOf(`heroState.${id}`);
  return MapMarchBean.create({ id, firstHeroName: name, marchType: GARRISONED, state, heroes: [hero], ...fields });
}

export function ownMarches({ playerId, playerName }: Owner): MapMarchBean[] {
  const post = {
    startX: numberOf('heroStartX'),
    startY: numberOf('heroStartY'),
    targetX: numberOf('heroTargetX'),
    targetY: numberOf('heroTargetY'),
  };
  // The player's marches share one starting post and differ in hero and state.
  return OWN_MARCHES.map((id) => garrison(id, { playerId, playerName, hostId: Attack_City, ...post }));
}

export function enemyMarch(): MapMarchBean {
  // Start and target are both the city, so the march stands there until an attack gives it another
  // target.
  const { x, y } = CITY;
  return garrison(ENEMY, { ...systemOwner(), hostId: Defense_City, startX: x, startY: y, targetX: x, targetY: y });
}

/** The battle that these marches are fighting, which the first of them began. */
export function battleOf(fighters: readonly MapMarchBean[]): BattleStationBean {
  const playerInfo = Player.instance.getBean();
  // Heroes, not marches, are counted. With one hero to a march the two agree: fighters 3 and 2
  // give 2.
  const heroSum = sumBy(fighters, (march) => present(march.heroes).length);
  const attackers = MarchHeroesBean.create({ playerInfo, heroSum, troopSum: troopsOf(...fighters).num });
  const cityField = SimpleCityFieldBean.create({ cityName: cityName(), cityType: CITY_TYPE });
  // End time and hero's name come from the first fighter, so the order of the ids matters: for 3
  // and 2 the clock is march 3's. With no fighters the end time is 0.
  return BattleStationBean.create({
    startPlayer: playerInfo,
    startFief: FieldData.instance.curFiefDataBean?.fief,
    target: BattleTargetBean.create({ cityField }),
    attackMarches: [attackers],
    defendMarches: [],
    endTime: fighters[0]?.endTime ?? 0,
    firstHeroName: fighters[0]?.firstHeroName,
  });
}

/** Only shown: it is the server that gives the player his first hero. */
export const promisedHero = () =>
  HeroBean.create({
    id: numberOf('getheroid'),
    iconId: numberOf('getheroicon'),
    name: textOf('getheroname'),
    quality: numberOf('getheroquality'),
    jobTroop: numberOf('getherojob'),
  });
