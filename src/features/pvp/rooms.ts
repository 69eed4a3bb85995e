/*
 * Derives what the room screens show from the server's beans and keeps no state of its own.
 * playersIn() joins both camps, so head count and membership cover attackers and defenders alike.
 */
import { LegionConstants, type PvpRoomBean, present, type SimplePlayerInfoBean } from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { texts } from '@/rules/text';

const fight = texts('ui-fight');

const READY = 1;

const CAPACITIES: Readonly<Record<number, number>> = {
  [LegionConstants.ONEVSONE]: 2,
  [LegionConstants.THREEVSTHREE]: 6,
  [LegionConstants.FIVEVSFIVE]: 10,
};

/** In the order offered, each with its battlefield's picture. */
export const TERRAINS = [
  { id: 1, picture: 'pingyuan1' },
  { id: 6, picture: 'chengchi1' },
  { id: 8, picture: 'senlin1' },
  { id: 7, picture: 'shandi1' },
  { id: 5, picture: 'xuedi1' },
  { id: 4, picture: 'shamo1' },
] as const;

export const terrainName = (terrainId: number) => fight.maybe(`fief.${terrainId}`) ?? '';
/**
 * An id that isn't in TERRAINS falls back to the first entry, so 99 gives fight/bg/pingyuan1.
 */
export const terrainPicture = (terrainId: number) =>
  `fight/bg/${(TERRAINS.find(({ id }) => id === terrainId) ?? TERRAINS[0]).picture}`;

/**
 * A mode missing from CAPACITIES gives 0, not undefined, so comparisons with the player count
 * still work.
 */
export const getRoomMaxCount = ({ pvpMode }: PvpRoomBean) => CAPACITIES[pvpMode] ?? 0;
const playersIn = ({ attacks, defends }: PvpRoomBean) => [...present(attacks), ...present(defends)];
export const playerCount = (room: PvpRoomBean) => playersIn(room).length;
export const isMember = (room: PvpRoomBean, playerId: number) =>
  playersIn(room).some((player) => player.playerId === playerId);
export const isLocked = ({ roomPwd }: PvpRoomBean) => Boolean(roomPwd);
export const isReady = (player: SimplePlayerInfoBean | undefined) => player?.state === READY;

/**
 * Two players with 2 and 3 heroes give heroes 5, with troops summed over those five. A player
 * without heroes adds nothing.
 */
export function forcesOf(players: readonly SimplePlayerInfoBean[]) {
  const heroes = players.flatMap(({ heros }) => present(heros));
  return { heroes: heroes.length, troops: sumBy(heroes, ({ troopCount }) => troopCount) };
}

/** The server writes "$" between the lines of its rules. */
export const ruleLines = (rules: string) => rules.replaceAll('$', '\n');
