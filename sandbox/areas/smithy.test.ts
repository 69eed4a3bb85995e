/*
 * Tests forging and strengthening through the requests that a client sends. The tests share one
 * sandbox, so each plays a different lord to keep their belongings apart.
 */
import { expect, it } from 'vitest';
import { OK_DEFAULT } from '@/protocol';
import { addPiece, countItem, piecesOf, resourcesOf, TOP_PIECE_LEVEL, takeItem } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('lets a novice forge the first weapon and strengthen it from what he starts with', () => {
  const player = sandbox.play('刘备', 'novice');
  expect(player.ask('mall_exchangeMallItem', 1, 1).ok).toBe(OK_DEFAULT);
  expect(player.ask('equip_upgrade', piecesOf(player.lord)[0]?.id ?? 0).ok).toBe(OK_DEFAULT);
  expect(piecesOf(player.lord)).toMatchObject([{ equipId: 'equip1', level: 1 }]);
});

it('melts down the least strengthened pieces, and takes nothing when too few are left', () => {
  const player = sandbox.play('关羽');
  const { lord } = player;
  const treasured = addPiece(lord, 'equip1', { level: 9 });
  // Puts the level 9 piece ahead of the weaker ones, so an exchange that simply took pieces in
  // list order would melt it and fail the test.
  piecesOf(lord).reverse();
  expect(player.ask('mall_exchangeMallItem', 6, 1).ok).toBe(OK_DEFAULT);
  expect(piecesOf(lord).filter(({ equipId }) => equipId === 'equip1')).toEqual([treasured]);

  // Counted before the refused exchange, to show that a refusal takes no ore either.
  const ore = countItem(lord, 'jingtiekuang');
  expect(player.ask('mall_exchangeMallItem', 6, 1).errorMsg).toBe('乌木枪不足');
  expect(countItem(lord, 'jingtiekuang')).toBe(ore);
});

it('ends ten attempts with the stones, or at the top level, and takes gold alone for a fine piece', () => {
  const player = sandbox.play('张飞');
  const { lord } = player;
  // Leaves exactly five stones, so the run must break off early, after four records instead of
  // ten.
  takeItem(lord, 'qianghuashi', countItem(lord, 'qianghuashi') - 5);
  expect(player.ask('equip_upgradeTenTimes', addPiece(lord, 'equip1').id).equipUpgradeRecords).toHaveLength(4);

  const { gold } = resourcesOf(lord);
  // Two levels below the top, so the run ends after two records although ten attempts were asked
  // for.
  const fine = addPiece(lord, 'equip61', { level: TOP_PIECE_LEVEL - 2 });
  expect(player.ask('equip_upgradeTenTimes', fine.id).equipUpgradeRecords).toHaveLength(2);
  expect(resourcesOf(lord).gold).toBeLessThan(gold);
  // The piece is now at the top level, and a further run is refused outright.
  expect(player.ask('equip_upgradeTenTimes', fine.id).ok).not.toBe(OK_DEFAULT);
});
