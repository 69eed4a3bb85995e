/*
 * Plays the hero screen and the formation board as a player would, while the line holds back,
 * reorders or loses the server's replies. The tests compare what the page shows in the end with
 * the sandbox's own state, or check that no order was sent. Tests may leave held replies behind,
 * because entering opens a new page and lays a new line.
 */
import { expect, it } from 'vitest';
import { HeroConstants, type RequestName } from '@/protocol';
import { SECOND_MS } from '@/rules/time';
import { heroIdAt, heroOf, updateProfile } from '../sandbox/model';
import { line } from './line';
import { anchor, confirm, enter, giveUp, isOpen, pass, tap, text, toast, until } from './player';
import { sandbox } from './world';

const SLOT = 'FormationView/slot';
const HOLD_MS = SECOND_MS;

async function openFirstHero() {
  await tap('MainView/btn_hero');
  await tap('HeroClassifyView/list', 0);
}

it('names the hero who was dismissed, and leaves the page to the next', async () => {
  await enter();
  await openFirstHero();
  // The last hero is in no formation.
  await tap('HeroInfoNewView/btn_last');
  // The name is read now, because by the time of the toast the page shows another hero.
  const name = anchor('HeroInfoNewView/txt_name')?.textContent;
  // A hold has to be set before the order goes out: the line looks at it when the server sends the
  // reply.
  line.hold('hero_kick');
  await tap('HeroInfoNewView/btn_layoff');
  await confirm();
  await giveUp();
  await tap('HeroInfoNewView/btn_next');
  line.letGo();
  await toast(`您已成功解雇将领${name}`);
  expect(text('HeroInfoNewView')).toContain('赵云');
});

it('asks again for the deputies when an answer was lost', async () => {
  await enter();
  // The loss is used up by the first reply, so the second tap gets its answer.
  line.lose('hero_getCommissionInfo');
  await openFirstHero();
  await tap('HeroInfoNewView/btn_legatus');
  await giveUp();
  await tap('HeroInfoNewView/btn_legatus');
  await until('deputies', () => isOpen('HeroSelectedLegatusDailog'));
});

/** Holds a slot, and lets its hero go over another or beside the board. */
async function drag(source: number, target: number | undefined) {
  // The body stands for a place beside the board.
  const place = (target === undefined ? undefined : anchor(SLOT, target)) ?? document.body;
  document.elementFromPoint = () => place;
  anchor(SLOT, source)?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  await pass(HOLD_MS);
  place.dispatchEvent(new PointerEvent('pointerup', { bubbles: true }));
}

const ORDERS: RequestName[] = ['hero_deCommission', 'hero_unDeCommission', 'hero_relieveTroop'];

it.each([
  ['onto another', 1, ORDERS],
  ['onto a vacant slot', 10, ORDERS],
  ['onto a vacant slot', 10, ORDERS.toReversed()],
  ['off the board', undefined, ORDERS],
  ['off the board', undefined, ORDERS.toReversed()],
])('a hero is dragged %s, and the board becomes that of the server', async (_, target, answered) => {
  const lord = await enter();
  await tap('MainView/btn_formation');
  await until('board', () => text('FormationView').includes('赵云') && !isOpen('LoadingPred'));
  for (const name of ORDERS) line.hold(name);
  await drag(0, target);
  await pass(SECOND_MS);
  // One reply is let go at a time, with a second for the page to take it in. The reversed cases
  // free them in the opposite order.
  for (const name of answered) {
    line.letGo(name);
    await pass(SECOND_MS);
  }
  for (const slot of [0, 1, 10]) {
    // Slots count from 0 in rows of five, the sandbox from 1: slot 1 becomes 1 and 2, slot 10
    // becomes 3 and 1.
    const heroId = heroIdAt(lord, Math.floor(slot / 5) + 1, (slot % 5) + 1);
    expect(anchor(SLOT, slot)?.textContent).toContain(heroId === undefined ? '空' : heroOf(lord, heroId).name);
  }
  expect(isOpen('LoadingPred')).toBe(false);
});

it('leaves a hero in his place who is dropped on a locked one, or is out', async () => {
  await enter({
    seed(lord) {
      updateProfile(lord, { level: 40 });
      // This is the hero in slot 1, whom the second drag picks up.
      heroOf(lord, heroIdAt(lord, 1, 2) ?? 0).status = HeroConstants.HERO_STATUS_MARCH;
    },
  });
  await tap('MainView/btn_formation');
  await until('board', () => text('FormationView').includes('赵云') && !isOpen('LoadingPred'));
  await drag(0, 14);
  await drag(1, 0);
  await toast('武将不在空闲状态');
  expect(ORDERS.flatMap((name) => sandbox.argsOf(name))).toEqual([]);
});
