/*
 * Moves heroes about the formation board, by dragging with a mouse or a finger and by tapping a
 * slot to choose a successor. The dragging test runs once for each kind of pointer and hides the
 * difference behind three actions: down, move and up. Results are checked on the board and in the
 * sandbox, where the calls show the new positions and the troop counts show what became of a
 * dismissed hero's soldiers.
 */
import { HeroConstants } from '@/protocol';
import { countTroops, heroOf, placedHeroIds, updateHero } from '../sandbox/model';
import { expect, type Game, test } from './harness';
import { centreOf, hasTouch, type Point } from './harness/pointer';

const SLOT = 'FormationView/slot';
const HOLD_MS = 1000;
const DRAG_STEPS = 5;

/** The mouse, or a finger whose touches the browser could also take for a scroll. */
async function pointerOf({ page }: Game) {
  const { mouse } = page;
  // False on a page without touch, where the mouse is used instead. The protocol session sends
  // touches at browser level, so the browser's own scrolling can compete with the drag as it does
  // on a phone.
  const session = (await hasTouch(page)) && (await page.context().newCDPSession(page));
  if (!session) {
    const move = ({ x, y }: Point) => mouse.move(x, y);
    // A mouse press has no place of its own, so the pointer must first be moved there.
    return { down: (at: Point) => move(at).then(() => mouse.down()), move, up: () => mouse.up() };
  }
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (at: Point) => touch('touchStart', at),
    move: (at: Point) => touch('touchMove', at),
    // Lifting the finger is sent with an empty list, as no touch is left on the screen.
    up: () => touch('touchEnd'),
  };
}

/** Holds a slot, then drags it onto another or off the board. */
async function dragSlot(game: Game, source: number, target: number | 'off') {
  // A request from an earlier move may still be under way, and its overlay would catch the press.
  await expect(game.screen('LoadingPred')).toHaveCount(0);
  const pointer = await pointerOf(game);
  const from = await centreOf(game.anchor(SLOT, source));
  // Both places are measured before the press, while the slots are at rest. The corner at 8, 8
  // stands for a place off the board.
  const to = target === 'off' ? { x: 8, y: 8 } : await centreOf(game.anchor(SLOT, target));
  await pointer.down(from);
  // No finger rests quite still.
  if (await hasTouch(game.page)) await pointer.move({ x: from.x + 7, y: from.y });
  // The drag begins after a long press, so time must pass between the press and the first real
  // movement.
  await game.advance(HOLD_MS);
  for (let step = 1; step <= DRAG_STEPS; step++) {
    const share = step / DRAG_STEPS;
    // Goes in even steps and ends exactly on the target. From x = 100 to 200 it passes 120, 140,
    // 160 and 180.
    await pointer.move({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
  }
  await pointer.up();
}

for (const device of ['mouse', 'touch']) {
  test.describe(device, () => {
    test.use({ hasTouch: device === 'touch' });

    test('heroes are swapped, moved and dragged off the board, and their troops return', async ({ game }) => {
      await game.enter();
      const [first = 0, second = 0] = placedHeroIds(game.lord);
      await game.tap('MainView/btn_formation');
      await expect(game.anchor(SLOT, 14)).toContainText('46级解锁');
      await game.shot('FormationView');

      await dragSlot(game, 0, 1);
      await expect(game.anchor(SLOT, 0)).toContainText('黄忠');
      await expect(game.anchor(SLOT, 1)).toContainText('赵云');
      // A swap is two calls, one for each hero. The position sent counts from 1 while the slots on
      // the page count from 0, so slot 0 appears as 1 and slot 1 as 2.
      expect(game.sandbox.argsOf('hero_deCommission')).toEqual([
        [1, 1, second],
        [1, 2, first],
      ]);

      await dragSlot(game, 1, 10);
      await expect(game.anchor(SLOT, 10)).toContainText('赵云');
      await expect(game.anchor(SLOT, 1)).toContainText('空');
      // Swapping and moving must keep the troops with their hero. This is checked before the drag
      // off the board, which does send them back.
      expect(game.sandbox.argsOf('hero_relieveTroop')).toEqual([]);

      const { troopId, currTroop } = heroOf(game.lord, first);
      // Counted before the hero leaves. With 300 idle and 200 under him, 500 must be idle
      // afterwards.
      const idle = countTroops(game.lord, troopId);
      await dragSlot(game, 10, 'off');
      await expect(game.anchor(SLOT, 10)).toContainText('空');
      await expect.poll(() => countTroops(game.lord, troopId)).toBe(idle + currTroop);
      // Letting go after a drag must not also count as a tap on the slot, which would open the
      // hero list.
      await expect(game.screen('HeroClassSelectView')).toHaveCount(0);
    });
  });
}

test('a holder is replaced or dismissed, but not while he is out', async ({ game }) => {
  await game.enter();
  const [first = 0, second = 0] = placedHeroIds(game.lord);
  await game.tap('MainView/btn_formation');
  await game.tap(SLOT, 0);
  // The present holder stands first in the list, and his button dismisses him. The buttons of the
  // other rows put that hero in his place.
  await expect(game.anchor('HeroClassSelectView/list', 0)).toContainText(/赵云.*免职/);
  await game.shot('HeroClassSelectView');
  await game.tap('HeroClassSelectView/btn_select', 1);
  await game.tap('HeroTroopView/list', 2);
  await game.tap('HeroTroopView/btn_sure');
  // The replaced hero gives up his troops, just as one dragged off the board does.
  await expect.poll(() => heroOf(game.lord, first).currTroop).toBe(0);
  await expect(game.anchor(SLOT, 0)).toContainText('18级');

  game.sandbox.refuseNext('hero_unDeCommission', '暂时不能免职');
  await game.tap(SLOT, 2);
  await game.tap('HeroClassSelectView/btn_select', 0);
  await game.toast('暂时不能免职');
  // After a refused dismissal the board must still show the hero, and not an emptied slot.
  await expect(game.anchor(SLOT, 2)).toContainText('张飞');

  // Puts the second hero on the march directly in the sandbox. Tapping his slot is then answered
  // with a toast.
  updateHero(game.lord, heroOf(game.lord, second), { status: HeroConstants.HERO_STATUS_MARCH });
  await game.tap(SLOT, 1);
  await game.toast('武将不在空闲状态');
});
