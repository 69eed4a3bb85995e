/*
 * Tests the bag and the shop through player requests, then compares replies, item counts and
 * purse. The cases share one sandbox, and each plays a lord of its own.
 */
import { expect, it } from 'vitest';
import { BuffConstants, OK_DEFAULT } from '@/protocol';
import { CHESTS } from '../../content/tables/chests';
import { addItem, countItem, hasBuff, resourcesOf, shopRecords } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('opens every kind of chest', () => {
  const player = sandbox.play('刘备');
  // Collecting the ids that were refused, rather than stopping at the first, makes a failure name
  // every chest that does not open.
  const refused = CHESTS.filter(({ id }) => {
    addItem(player.lord, id);
    return player.ask('item_openChest', id).ok !== OK_DEFAULT;
  });
  expect(refused).toEqual([]);
  expect(sandbox.errors).toEqual([]);
});

it('buys a buff item that the bag lacks, and keeps one that is used for the wrong buff', () => {
  const player = sandbox.play('关羽');
  const { lord } = player;
  const { gold } = resourcesOf(lord);
  expect(player.ask('resource_addFoodBuff', lord.id, 'caishenfu').ok).not.toBe(OK_DEFAULT);
  // All ten are still there, so the refusal came before the item was taken.
  expect(countItem(lord, 'caishenfu')).toBe(10);
  // Emptying the bag forces the next request to buy the item, which costs the 30 gold checked
  // below.
  player.ask('item_dropItem', 'caishenfu');
  player.ask('resource_addCopperBuff', lord.id, 'caishenfu');
  expect(hasBuff(lord, BuffConstants.FIEF_INCREASE_COPPER_PRODUCE)).toBe(true);
  expect(resourcesOf(lord).gold).toBe(gold - 30);
});

it('sells goods for silver, and for gold when the silver falls short', () => {
  const player = sandbox.play('张飞');
  const purse = () => [resourcesOf(player.lord).silver, resourcesOf(player.lord).gold];
  const offerId = shopRecords().find(({ itemId }) => itemId === 'tongqianbao1')?.id ?? 0;
  player.ask('item_buyItem', offerId, 150);
  expect(purse()).toEqual([5000, 20_000]);
  // The remaining silver does not cover 51 pieces, so the whole price is paid in gold: 51 at 10
  // each is 510. The silver stays untouched, so the two are not mixed.
  player.ask('item_buyItem', offerId, 51);
  expect(purse()).toEqual([5000, 19_490]);
});
