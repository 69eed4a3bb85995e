import { type CityMapBattleResultUpdate, present } from '@/protocol';
import { type Allegiance, isAllied, isCity } from './cells';

type Result = CityMapBattleResultUpdate;

export const hasCityFallen = ({ cityMapInfoBean: cell, win }: Result) => win && cell !== undefined && isCity(cell);

/** Whether a fallen city is now the viewer's or his legion's. */
export function isVictor({ legionId, cityMapInfoBean }: Result, viewer: Allegiance): boolean {
  return (legionId !== 0 && legionId === viewer.legionId) || cityMapInfoBean?.playerId === viewer.playerId;
}

/** The part that the viewer or his allies had in the battle. */
export function sideIn(result: Result, viewer: Allegiance): 'attack' | 'defend' | undefined {
  const isOurs = (other: Allegiance) => isAllied(other, viewer);
  if (present(result.attackList).some(isOurs)) return 'attack';
  return present([...present(result.defendList), result.oldMapInfoBean]).some(isOurs) ? 'defend' : undefined;
}

export const foughtIn = ({ heroIds = '' }: Result, playerId: number) => heroIds.split('#').includes(`${playerId}`);
