/*
 * Checks the arithmetic of the troop choice on small musters, without a view or a server.
 */
import { expect, it } from 'vitest';
import { PlayerTroop } from '@/protocol';
import { chooseKind, clampChoice, type Muster, mostOf, type TroopChoice, troopEntries } from './troopChoice';

const OWN = { troopId: 1, count: 100 };

function muster(idle: Record<number, number>, limit = 500, currTroop = OWN.count): Muster {
  const lines = Object.entries(idle).map(([id, count]) => PlayerTroop.create({ troopId: Number(id), count }));
  return { hero: { troopId: OWN.troopId, currTroop }, idle: lines, limit };
}

/**
 * Writes each entry as kind and remaining count, so '1:300' means 300 left of kind 1.
 */
const shown = (from: Muster, choice: TroopChoice) =>
  troopEntries(from, choice).map(({ troopId, count }) => `${troopId}:${count}`);

it("counts the hero's own troops towards their kind alone", () => {
  const from = muster({ 1: 300, 5: 300 });
  expect(shown(from, OWN)).toEqual(['1:300', '5:300']);
  expect([mostOf(from, 1), mostOf(from, 5)]).toEqual([400, 300]);
  expect(chooseKind(from, OWN, 1).count).toBe(400);
  // Turning to kind 5 takes all 300 of it and leaves 0. Kind 1 still shows its 300 idle, without
  // the 100 that the hero leads.
  expect(shown(from, chooseKind(from, OWN, 5))).toEqual(['1:300', '5:0']);
});

it('never goes beyond what the hero can lead', () => {
  const from = muster({ 1: 300 }, 80);
  expect([clampChoice(from, OWN).count, chooseKind(from, OWN, 1).count]).toEqual([80, 80]);
});

it('lists a kind that the fief lacks only if the hero leads some', () => {
  expect(shown(muster({ 5: 9 }), OWN)).toEqual(['1:0', '5:9']);
  // With no troops led and none idle, kind 1 drops out although it is the one chosen.
  expect(shown(muster({ 5: 9 }, 500, 0), { troopId: 1, count: 0 })).toEqual(['5:9']);
});

it('orders by tier and arm, and puts unranked troops last by id', () => {
  const from = muster({ 2: 1, 5: 1, 8: 1, 9: 1, 12: 1 });
  // Reversed, so that the expected order cannot come from the input.
  const entries = troopEntries({ ...from, idle: [...from.idle].reverse() }, OWN);
  expect(entries.map(({ troopId }) => troopId)).toEqual([1, 5, 2, 8, 9, 12]);
});
