/*
 * Keeps the rooms in which two players, or a player and a computer, fight for practice. A room is
 * created with an owner, filled by a member, and fought once both seats have an army. The owner
 * starts a battle by request, while a computer owner's battle starts by a delayed job. Rooms live
 * in the realm's set, and roomOf finds the one in which a lord sits.
 */
import { ExceptionCode, GeneralConstants, LegionConstants } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { area, job, type Lord, refuse } from '../core';
import { fightInRoom, PVP_FIELDS, pvpRanking } from '../model/arena/pvpBattles';
import {
  isComputer,
  leaveRoom,
  pushRoom,
  type Room,
  roomById,
  roomOf,
  roomRecord,
  roomsOf,
  seatComputer,
} from '../model/arena/pvpRooms';
import { sortieOf } from '../model/battle/sortie';
import { pageOf } from '../model/pages';

const LONGEST_NAME = 10;
const COMPUTERS_DELAY_MS = 2 * SECOND_MS;
/** Long enough for another player to come first. */
const GUESTS_DELAY_MS = 10 * SECOND_MS;

const RULES = [
  '1. 创建房间者为进攻方，加入者为防守方。',
  '2. 双方配兵、防守方准备后，由房主开始对战。',
  '3. 对战不损失兵力，战报会通过邮件送达。',
  '4. 房主退出后，房间随即解散。',
].join('$');
const RANKING_RULES = ['1. 按胜场排名，胜场相同时胜率高者在前。', '2. 周排名每七天重新计算。'].join('$');

const computerStarts = job<number>('pvpStart', (realm, roomId) => {
  // The job carries only the id and looks the room up when it runs, because the room may have been
  // dissolved in the meantime.
  const room = roomById(realm, roomId);
  if (room) fightInRoom(room);
});

const computerJoins = job<number>('pvpGuest', (realm, roomId) => {
  const room = roomById(realm, roomId);
  // Another player may have taken the seat during the wait; he then keeps it.
  if (room && !room.member) seatComputer(room);
});

const noRoom = () => refuse('房间已经不存在', ExceptionCode.NOTFOUNDPVPROOM_PVP);

function requireNoRoom(lord: Lord): void {
  if (roomOf(lord)) refuse('你已经在房间中', ExceptionCode.HASINPVPROOM_PVP);
}

function ownRoom(lord: Lord): Room {
  const room = roomOf(lord) ?? noRoom();
  // Being in a room is not enough: a member who asks is refused here.
  return room.owner.lord === lord ? room : refuse('只有房主可以这样做', ExceptionCode.NOTCREATECLICK_PVP);
}

export default area({
  afterLogout: leaveRoom,

  requests: {
    pvpBattle_getPvpRoomInfoList({ realm }, page, pageSize) {
      // Newest rooms first. Spreading the set makes a new array, so reversing it does not disturb
      // the realm's own order.
      const { rows, ...pages } = pageOf([...roomsOf(realm)].reverse(), page, pageSize);
      return { ...pages, desc: RULES, rooms: rows.map(roomRecord) };
    },

    pvpBattle_getPvpRank: ({ realm }, historical) => ({
      rankDesc: RANKING_RULES,
      rankInfos: pvpRanking(realm, historical ? 'ever' : 'weekly'),
    }),

    pvpBattle_createPvpRoom({ lord, realm }, name, password, _mode, terrainId) {
      requireNoRoom(lord);
      if (name.length > LONGEST_NAME) refuse(`房间名称最多${LONGEST_NAME}个字`, ExceptionCode.NAMETOLONG_PVP);
      if (password.length > LegionConstants.ROOMPWDLENGTH) refuse('房间密码过长', ExceptionCode.PWDTOOLONG_PVP);
      if (!PVP_FIELDS[terrainId]) refuse('没有这种地形');
      // The room starts with no member and no army; the owner sends his heroes in a later request.
      const room = { id: realm.nextId(), name, password, terrainId, owner: { lord } };
      roomsOf(realm).add(room);
      return { rooms: [roomRecord(room)] };
    },

    pvpBattle_joinPvpRoom({ lord, realm }, roomId, _flag, password) {
      requireNoRoom(lord);
      const room = roomById(realm, roomId) ?? noRoom();
      if (room.password !== password) refuse('房间密码错误', ExceptionCode.PVPPWDMISTAKE_PVP);
      if (room.member) refuse('房间人数已满', ExceptionCode.PVPROOMISFULL_PVP);
      room.member = { lord };
      // Only the owner is told by push, since the joiner gets the room in his reply.
      pushRoom(room, GeneralConstants.ADD_CHANGE_TYPE, [room.owner]);
      return { rooms: [roomRecord(room)] };
    },

    pvpBattle_joinPvpBattle({ lord, realm, now }, _battleId, _attacking, _fiefId, heroIds) {
      const room = roomOf(lord) ?? noRoom();
      // roomOf has already placed the lord in this room, so one who is not the member must be the
      // owner.
      const seat = room.member?.lord === lord ? room.member : room.owner;
      seat.army = sortieOf(lord, heroIds);
      pushRoom(room, GeneralConstants.UPDATE_CHANGE_TYPE);
      // Against a computer owner, the battle follows two seconds after the player sends his army.
      // An owner alone in a room without a password gets a computer opponent after ten seconds; a
      // room with a password goes on waiting.
      if (isComputer(room.owner)) computerStarts.at(realm, now + COMPUTERS_DELAY_MS, room.id);
      else if (!room.member && !room.password) computerJoins.at(realm, now + GUESTS_DELAY_MS, room.id);
    },

    pvpBattle_startPvpBattle({ lord, afterReply }) {
      const room = ownRoom(lord);
      if (!room.owner.army || !room.member?.army) refuse('还有玩家未准备', ExceptionCode.NOTALLREADY_PVP);
      // Fought after the reply, so that the client has the battleId before the fight begins.
      afterReply(() => fightInRoom(room));
      return { battleId: room.id };
    },

    pvpBattle_rejectPvpJoiner({ lord }, _roomId, playerId) {
      const room = ownRoom(lord);
      // The member is taken out of the room object first, because his seat is emptied before the
      // push that must still reach him.
      const { owner, member } = room;
      // An empty seat, or one taken by somebody else since, does not match playerId and is
      // refused.
      if (member?.lord.id !== playerId) refuse('该玩家已经离开房间');
      room.member = undefined;
      pushRoom(room, GeneralConstants.REMOVE_CHANGE_TYPE, [owner, member]);
    },

    // Never refused: a player whose room went with a lost connection must still be able to close its screen.
    pvpBattle_cancelPvpRoom({ lord }) {
      leaveRoom(lord);
    },
  },
});
