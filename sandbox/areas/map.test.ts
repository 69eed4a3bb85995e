/*
 * Checks the map replies for fields and for marches near a lord, changing the world through the
 * model and reading it back through requests.
 */
import { expect, it } from 'vitest';
import { present } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { FIELD_KINDS } from '../../content/world/fieldKinds';
import { locationOf, profileOf } from '../model';
import { takeField } from '../model/world/fields';
import { showMarch } from '../model/world/mapTraffic';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('offers a lord fields of every kind, which grow back after they are taken', () => {
  const player = sandbox.play('甲');
  const around = () => present(player.ask('map_aroundFields', player.lord.id, 1).fields);
  expect(new Set(around().map(({ type }) => type)).size).toBe(FIELD_KINDS.length);

  // Takes just the nearest field listed. The same field must stay first in the list for the next
  // two checks to hold, and an hour brings its num from 1 back to 0.
  for (const field of around().slice(0, 1)) takeField(player.lord.realm, field);
  expect(around()[0]?.num).toBe(1);
  sandbox.clock.advance(HOUR_MS);
  expect(around()[0]?.num).toBe(0);
});

it('shows the marches that pass the window, coloured for the viewer', () => {
  const player = sandbox.play('乙');
  const { lord } = player;
  const { x, y } = locationOf(lord);
  const way = {
    startX: x - 50,
    startY: y,
    targetX: x + 50,
    targetY: y,
    startTime: 0,
    endTime: lord.realm.now + HOUR_MS,
  };
  // In order: the viewer's own march, one of his nation, one of no nation, and one that stays out
  // of sight. The last ends at x - 30, and the window reaches only 20 cells, so three states come
  // back.
  const marches = [
    { playerId: lord.id },
    { playerId: 0, nationId: profileOf(lord).nationId },
    { playerId: 0 },
    { playerId: 0, targetX: x - 30 },
  ];
  for (const [id, march] of marches.entries()) showMarch(lord.realm, { ...way, ...march, id });
  expect(present(player.ask('map_getMapData', lord.id, x, y).mapMarches).map(({ state }) => state)).toEqual([0, 1, 2]);
});
