import type { Allegiance } from '@/rules/siege/cells';

type Member = Pick<Allegiance, 'playerId' | 'legionId'>;

/** The side of a cell's battle that the player may join: true the attackers, false the defenders, else either. */
export function isBattleAim(isOurCell: boolean, starter: Member | undefined, player: Member): boolean | undefined {
  if (isOurCell) return false;
  const isLegions = player.legionId !== 0 && starter?.legionId === player.legionId;
  return isLegions || starter?.playerId === player.playerId ? true : undefined;
}
