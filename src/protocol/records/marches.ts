import { type Infer, int, list, long, record, reply, string } from '../wire';
import { SweepBean } from './camps';
import { SimpleCityBean } from './cities';
import { SimpleHeroBean } from './heroes';
import { FiefInfoBean, ResourcePointBean, SimpleCityFieldBean, SimpleFieldBean } from './places';
import { PlayerInfoBean } from './player';

export const BattleResourcePointBean = record('BattleResourcePointBean', {
  field: SimpleFieldBean,
  point: ResourcePointBean,
});
export type BattleResourcePointBean = Infer<typeof BattleResourcePointBean>;

/** Only the field for the kind of target is set. */
export const BattleTargetBean = record('BattleTargetBean', {
  city: SimpleCityBean,
  fief: FiefInfoBean,
  field: SimpleFieldBean,
  resourcePoint: BattleResourcePointBean,
  sweep: SweepBean,
  cityField: SimpleCityFieldBean,
});
export type BattleTargetBean = Infer<typeof BattleTargetBean>;

export const SimpleCityMapHeroBean = record('SimpleCityMapHeroBean', {
  iconId: int,
  id: int,
  jobTroop: int,
  level: int,
  name: string,
  quality: int,
  troopCount: int,
  troopId: int,
  troopMax: int,
});
export type SimpleCityMapHeroBean = Infer<typeof SimpleCityMapHeroBean>;

/** Anyone's march, with what is needed to draw it on a map. */
export const MapMarchBean = record('MapMarchBean', {
  endTime: long,
  firstHeroName: string,
  id: int,
  playerName: string,
  startTime: long,
  startX: int,
  startY: int,
  targetX: int,
  targetY: int,
  /** A march status of `BattleConstants`. */
  type: int,
  cityId: int,
  /** In a siege, 1 for a defender and 2 for an attacker. */
  hostId: int,
  legionId: int,
  legionName: string,
  /** One more march status, for sieges. */
  marchType: int,
  nationId: int,
  /** A stationed march takes no orders before then. */
  nextTime: long,
  playerId: int,
  /** With `startTimeOld`, the journey before it was sped up. */
  reachTimeOld: long,
  startTimeOld: long,
  /** 0 for the player's own, 1 for a friend's, 2 for an enemy's. */
  state: int,
  heroes: list(SimpleCityMapHeroBean),
});
export type MapMarchBean = Infer<typeof MapMarchBean>;

/** On the way or stationed. Unlike `MapMarchBean`, always the player's own. */
export const MarchBean = record('MarchBean', {
  endTime: long,
  firstHeroName: string,
  id: int,
  startFief: FiefInfoBean,
  startPlayer: PlayerInfoBean,
  startTime: long,
  target: BattleTargetBean,
  /** A march status of `BattleConstants`. */
  type: int,
  nextTime: long,
  startTarget: BattleTargetBean,
  heroes: list(SimpleHeroBean),
});
export type MarchBean = Infer<typeof MarchBean>;

export const MarchUpdate = record('MarchUpdate', { march: MarchBean, updateType: int });
export type MarchUpdate = Infer<typeof MarchUpdate>;

/** What one player brings to a battle. */
export const MarchHeroesBean = record('MarchHeroesBean', {
  heroSum: int,
  playerInfo: PlayerInfoBean,
  troopSum: long,
  heroes: list(SimpleHeroBean),
});
export type MarchHeroesBean = Infer<typeof MarchHeroesBean>;

/** The groups that defend a city. */
export const MarchesResponse = reply('MarchesResponse', { marches: list(MarchHeroesBean) });
export type MarchesResponse = Infer<typeof MarchesResponse>;

/** How long a march would take. */
export const NeedTimeResponse = reply('NeedTimeResponse', { seconds: int });
export type NeedTimeResponse = Infer<typeof NeedTimeResponse>;
