import { type CityMapBattleResultUpdate, present } from '@/protocol';
import { texts } from '../text';
import { type Allegiance, isAllied, isCity } from './cells';

const t = texts('SiegeBattle');

type Result = CityMapBattleResultUpdate;
type Side = 'attack' | 'defend';

export const hasCityFallen = ({ cityMapInfoBean: cell, win }: Result) => win && cell !== undefined && isCity(cell);

/** Whether a fallen city is now the viewer's or his legion's. */
export function isVictor({ legionId, cityMapInfoBean }: Result, viewer: Allegiance): boolean {
  return (legionId !== 0 && legionId === viewer.legionId) || cityMapInfoBean?.playerId === viewer.playerId;
}

/** The part that the viewer or his allies had in the battle. */
export function sideIn(result: Result, viewer: Allegiance): Side | undefined {
  const isOurs = (other: Allegiance) => isAllied(other, viewer);
  if (present(result.attackList).some(isOurs)) return 'attack';
  return present([...present(result.defendList), result.oldMapInfoBean]).some(isOurs) ? 'defend' : undefined;
}

export const foughtIn = ({ heroIds = '' }: Result, playerId: number) => heroIds.split('#').includes(`${playerId}`);

/** What a lord who fought for a cell on this side is told. `win` is the attackers' victory. */
export function outcomeText({ win, filedName: name }: Result, side: Side = 'attack'): string {
  if (win !== (side === 'attack')) return t('siegebattle.战斗失败', { name });
  return win ? t('siegebattle.战斗胜利', { name }) : `${name}战斗胜利，成功守住${name}`;
}
