import { GeneralConstants, LegionConstants, PvpRoomBean, SimplePlayerInfoBean } from '@/protocol';
import type { Lord, Realm } from '../../core';
import { type Army, armyCards } from '../battle/armies';
import { profileOf } from '../lord/profile';
import { defenceOf } from './arena';

/** A lord is ready once he has brought his army. */
interface Seat {
  lord: Lord;
  army?: Army;
}

export interface Room {
  id: number;
  name: string;
  password: string;
  terrainId: number;
  owner: Seat;
  member?: Seat | undefined;
}

/** All that a client learns of a password. */
const LOCKED = '*';

/** The rooms that computer lords keep open, by the lord's place in the realm. */
const STANDING_ROOMS = [
  { host: 4, name: '谁敢一战', terrainId: 6 },
  { host: 13, name: '以武会友', terrainId: 8 },
  { host: 20, name: '大漠点兵', terrainId: 4 },
  { host: 27, name: '踏雪论剑', terrainId: 5 },
  { host: 34, name: '点到为止', terrainId: 1 },
];

// A room lasts no longer than its players' connections, so neither it nor its password is ever saved.
const roomsByRealm = new WeakMap<Realm, Set<Room>>();

export const isComputer = ({ lord }: Seat) => lord.account === undefined;

function standingRooms(realm: Realm): Room[] {
  const hosts = realm.lords.filter(({ account }) => account === undefined);
  return STANDING_ROOMS.flatMap(({ host, ...room }) => {
    const lord = hosts[host];
    return lord ? { ...room, id: realm.nextId(), password: '', owner: { lord, army: defenceOf(lord) } } : [];
  });
}

export function roomsOf(realm: Realm): Set<Room> {
  const rooms = roomsByRealm.get(realm) ?? new Set(standingRooms(realm));
  roomsByRealm.set(realm, rooms);
  return rooms;
}

export const roomById = (realm: Realm, roomId: number) => [...roomsOf(realm)].find(({ id }) => id === roomId);

export const roomOf = (lord: Lord) =>
  [...(roomsByRealm.get(lord.realm) ?? [])].find(({ owner, member }) => owner.lord === lord || member?.lord === lord);

function seatRecord({ lord, army }: Seat): SimplePlayerInfoBean {
  const { iconId, level } = profileOf(lord);
  const forces = { state: Number(army !== undefined), heros: army && armyCards(army) };
  return SimplePlayerInfoBean.create({ iconId, level, playerId: lord.id, playerName: lord.name, ...forces });
}

export function roomRecord({ id, name, password, terrainId, owner, member }: Room): PvpRoomBean {
  return PvpRoomBean.create({
    id,
    battleId: id,
    pvpMode: LegionConstants.ONEVSONE,
    roomCreaterId: owner.lord.id,
    roomName: name,
    roomPwd: password && LOCKED,
    terrainId,
    attacks: [seatRecord(owner)],
    defends: member && [seatRecord(member)],
  });
}

export function pushRoom(room: Room, updateType: number, seats = [room.owner, room.member]): void {
  for (const seat of seats) seat?.lord.push('PvpRoomUpdate', { bean: roomRecord(room), roomId: room.id, updateType });
}

/** The idle computer lord nearest to the owner in level takes the free seat, ready at once. */
export function seatComputer(room: Room): void {
  const { lord: host } = room.owner;
  const gap = (lord: Lord) => Math.abs(profileOf(lord).level - profileOf(host).level);
  const idle = host.realm.lords.filter((lord) => isComputer({ lord }) && !roomOf(lord));
  const [lord] = idle.toSorted((a, b) => gap(a) - gap(b));
  if (!lord) return;
  room.member = { lord, army: defenceOf(lord) };
  pushRoom(room, GeneralConstants.UPDATE_CHANGE_TYPE, [room.owner]);
}

/** When the owner leaves, the room goes with him. */
export function leaveRoom(lord: Lord): void {
  const room = roomOf(lord);
  if (!room) return;
  const updateType = GeneralConstants.REMOVE_CHANGE_TYPE;
  if (room.owner.lord === lord) {
    roomsOf(lord.realm).delete(room);
    room.member?.lord.push('PvpRoomUpdate', { roomId: room.id, updateType });
  } else {
    room.member = undefined;
    pushRoom(room, updateType);
  }
}
