/*
 * Feeds snapshots and pushes to the equipment manager and checks the order of the pieces, the
 * counts and the choice of strengthening item.
 */
import { beforeAll, expect, it } from 'vitest';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import { EquipUpdate, NetConst, PlayerEquipBean } from '@/protocol';
import { EquipManager } from './EquipManager';

const equips = EquipManager.instance;
const piece = (id: number, heroId = 0) => PlayerEquipBean.create({ id, heroId, equipId: 'equip1' });
const ids = () => equips.getAllEquips().map(({ id }) => id);

beforeAll(() => startTestGame());

it('keeps worn pieces first through pushes, and holds none after a snapshot without them', () => {
  const push = (updateType: number, playerEquip: PlayerEquipBean) =>
    gameNet.emit(NetConst.EquipUpdate, EquipUpdate.create({ updateType, playerEquip }));
  // Worn pieces come by hero id, 4 before 12, and idle ones by their own id, 5 before 7.
  logIn({ equips: [piece(7), piece(3, 12), piece(5), piece(9, 4)] });
  expect(ids()).toEqual([9, 3, 5, 7]);

  // Hero 1 puts on piece 7, which moves it to the front. Piece 2 is added and piece 3 removed.
  push(2, piece(7, 1));
  push(1, piece(2));
  push(3, piece(3));
  expect(ids()).toEqual([7, 9, 2, 5]);
  // Only 2 and 5 are idle, while all four share the template.
  expect([equips.getPlayerEquipCount('equip1'), equips.getPlayerEquipsByIdCount('equip1')]).toEqual([2, 4]);

  logIn();
  expect(ids()).toEqual([]);
});

it('strengthens a quality without an item of its own with the first one', () => {
  logIn({ qualityToStrengthItem: ['1#stone', '3#jade'] });
  const items = [2, 3].map((quality) => equips.getItemidfromQuality(PlayerEquipBean.create({ quality })));
  expect(items).toEqual(['stone', 'jade']);
});
