/*
 * Tests the reward, route and payment dialogs and the detail bubble as a player meets them,
 * through a rendered stage. The game data and screens are set up once, while every test gets a new
 * login, a new stage and fake timers. Some tests log in a second time to give the player a certain
 * bag, purse or shop. Navigation, and the spending itself, are replaced by mocks, so the checks
 * read either the text on screen or the arguments of a call.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { payWithItem } from '@/game/items/buyAndUse';
import { requireResources } from '@/game/items/costs';
import { questNavigation } from '@/game/navigation';
import { Player } from '@/game/player/Player';
import { showRewards, showUseItemDialog } from '@/game/rewards/showRewards';
import { logIn, startTestGame } from '@/game/testing';
import { shown } from '@/game/testScreens';
import { GPSType, ItmeType, OpenChestResponse, OpenFunctionId, PlayerItem, ResourceBean, ShopItem } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { anchors, screens as registry, Stage } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { ItemHold } from '@/widgets/items/ItemSelect';
import { placeBubble } from './placeBubble';
import * as screens from './screens';

/**
 * One mock serves the whole file, so tests look at its last call and not at how often it was
 * called.
 */
const GPS = vi.fn();
/**
 * The query throws unless exactly one button has the name, so each tap also proves that there is
 * no second one.
 */
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeAll(async () => {
  await startTestGame();
  registry.register(screens);
  questNavigation.fill({ GPS });
});
// The fake clock comes first, so that timers started by the login or the stage run on it too.
beforeEach(() => {
  vi.useFakeTimers();
  logIn();
  render(<Stage />);
});
afterEach(() => {
  // The registry outlives a test; a screen left open would turn up on the next stage.
  registry.clear();
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('shows no empty reward, and a second one beside the first', () => {
  act(() => showRewards(OpenChestResponse.create()));
  expect(registry.isOpen('TreasureBoxDialog')).toBe(false);
  act(() => showRewards(OpenChestResponse.create({ gold: 1, food: 2 })));
  act(() => showRewards(OpenChestResponse.create({ prestige: 30 })));
  // The two calls give one list, in order of arrival: gold and food from the first, prestige from
  // the second.
  expect(screen.getAllByRole('listitem').map((cell) => cell.textContent)).toEqual(['黄金×1', '粮食×2', '战功×30']);
  fireEvent.click(screen.getByText('战功'));
  expect(registry.isOpen('TreasureBoxDialog')).toBe(false);
});

// The first gain holds copper and silver and shows the silver; the second holds gold and an item
// and shows the item.
it('flashes gains in turn, each by the last thing it holds', () => {
  const items = [PlayerItem.create({ itemId: 'binghun', count: 2 })];
  act(() => {
    showUseItemDialog(OpenChestResponse.create({ copper: 5, silver: 7 }));
    showUseItemDialog(OpenChestResponse.create({ gold: 5, items }));
  });
  // The steps add up to 599, 600 and 1200 ms: the first gain is still there just before its time
  // is over, the second replaces it at 600, and at 1200 the dialog is gone.
  const seen = [599, 1, 600].map((ms) => {
    act(() => void vi.advanceTimersByTime(ms));
    return shown('UseItemDialog');
  });
  expect(seen).toEqual(['银币X7', '兵魂X2', undefined]);
});

it('lists open routes before locked ones, and takes the one tapped', () => {
  act(() => void requireResources({ copper: 1 }));
  const rows = screen.getAllByRole('listitem').map((row) => row.textContent);
  // Only the first two rows are compared: one open route with its button, then a locked one with
  // the stage that opens it.
  expect(rows.slice(0, 2)).toEqual(['商店购买前 往', '黄巾山营通关涿郡之战5开放']);
  tap('前 往');
  expect(GPS).toHaveBeenLastCalledWith(GPSType.OpenShopView, 0);
  expect(registry.isOpen('GetDialog')).toBe(false);
});

// Each row holds a locked feature, the title of the dialog it raises, and the arguments that
// navigation must get from the button there.
it.each([
  [OpenFunctionId.market, '升级官府', [GPSType.OpenFiefLobbyView, 0]],
  [OpenFunctionId.arena, '讨伐董卓5', [GPSType.OpenPractiseDefenceView, 1]],
])('leads from the locked feature %s to %s', (id, title, destination) => {
  act(() => void Player.instance.IsFunctionalOpenOfid(id));
  expect(anchors.element('GoDialog/txt_title')?.textContent).toBe(title);
  tap('前 往');
  expect(GPS).toHaveBeenLastCalledWith(...destination);
});

describe('paying with an item', () => {
  // Pays with the first building item and returns the mock that stands for the use of it. A call
  // of the mock means that the payment went through. The expected texts name 征役令, so that item has
  // to come first in the group.
  function pay() {
    const send = vi.fn();
    const [order] = ItemTypeManager.instance.getBuildItems();
    if (order) act(() => payWithItem(order, send));
    return send;
  }

  it('asks nothing when the bag has it', () => {
    logIn({ playerItems: [PlayerItem.create({ itemId: 'yaoyiling', count: 1 })] });
    expect(pay()).toHaveBeenCalledOnce();
  });

  // The columns are the question, the player's purse, the shop's offers and the number of sends.
  // Without an offer the price is 200 gold; an offer of 350 takes its place. An offer of 300 gold
  // marked for silver asks for 3000, ten silver to one gold. One coin short, 349 or 2999, sends
  // nothing.
  it.each([
    ['确认花费200个黄金购买并使用征役令？', { gold: 200 }, [], 1],
    ['确认花费350个黄金购买并使用征役令？', { gold: 349 }, [{ gold: 350 }], 0],
    ['是否花费3000个白银购买征役令', { silver: 3000 }, [{ gold: 300, useSilver: true }], 1],
    ['是否花费3000个白银购买征役令', { silver: 2999 }, [{ gold: 300, useSilver: true }], 0],
  ])("asks '%s' of a player with %o, at the shop's price", (question, resource, prices, sent) => {
    const shopItems = prices.map((price) => ShopItem.create({ itemId: 'yaoyiling', ...price }));
    logIn({ resource: ResourceBean.create(resource), shopItems });
    const send = pay();
    expect(shown('SpDialog')).toContain(question);
    expect(send).not.toHaveBeenCalled();
    // Replaced only now, because the question itself had to open through the real method.
    const open = vi.spyOn(registry, 'open').mockReturnValue();
    tap('确定');
    // A payment that goes through opens no further screen; one that falls short opens the recharge
    // view and nothing else.
    expect([send.mock.calls.length, open.mock.calls]).toEqual([sent, sent ? [] : [['RechargeView', undefined]]]);
  });
});

describe('the detail bubble', () => {
  it('opens on a tap, not at the end of a scroll', () => {
    logIn({ playerItems: [PlayerItem.create({ itemId: 'binghun', count: 123_456 })] });
    render(<ItemCell id="binghun" />);
    const cell = screen.getByRole('button', { name: '兵魂' });
    // The pointer goes down at 0 and the click lands at 100 or at 1. The long way counts as a
    // scroll and opens nothing; the short one is a tap.
    const seen = [100, 1].map((clientX) => {
      fireEvent.pointerDown(cell, { clientX: 0 });
      fireEvent.click(cell, { clientX, detail: 1 });
      return anchors.element('ItemDesDaialog/txt_num')?.textContent;
    });
    // 123456 is 12.3456 万, shown with one decimal.
    expect(seen).toEqual([undefined, '拥有：12.3万']);
  });

  it('opens over a held cell until the pointer moves away or lifts, and leaves the cell its tap', () => {
    const onClick = vi.fn();
    const info = { name: '兵魂', num: 3, des: '', icon: 'binghun', type: ItmeType.item };
    render(
      <ItemHold info={info}>
        <button type="button" onClick={onClick}>
          cell
        </button>
      </ItemHold>,
    );
    const cell = screen.getByText('cell');
    const isOpen = () => registry.isOpen('ItemDesDaialog');
    // Two rounds, one for each way to end a hold: a move of 50 or a lift.
    for (const release of [() => fireEvent.pointerMove(cell, { clientX: 50 }), () => fireEvent.pointerUp(cell)]) {
      fireEvent.pointerDown(cell, { clientX: 0 });
      // The bubble is closed at 499 ms and open at 500.
      const seen = [499, 1].map((ms) => {
        act(() => void vi.advanceTimersByTime(ms));
        return isOpen();
      });
      release();
      expect([...seen, isOpen()]).toEqual([false, true, false]);
      fireEvent.pointerUp(cell);
      // The click that a browser sends after a long press. The button must not get it, since the
      // press has already served to show the bubble.
      fireEvent.click(cell);
    }
    expect(onClick).not.toHaveBeenCalled();
    // No time passes between down and up, so this is a plain tap and reaches the button.
    fireEvent.pointerDown(cell);
    fireEvent.pointerUp(cell);
    fireEvent.click(cell);
    expect(onClick).toHaveBeenCalledOnce();
  });

  // The bubble is 400 by 200, the cell 100 by 100, the stage 1920 wide. For a cell at 900 the left
  // is 900 + (100 - 400) / 2 = 750. At 10 it would be -140 and is held at 0; at 1800 it would be
  // 1650 and is held at 1920 - 400 = 1520. With y at 199 the top would be -1, so the bubble goes
  // to 199 + 100 = 299.
  it.each([
    ['rests on its cell', 900, 500, { left: 750, top: 300 }],
    ['stops at the left edge', 10, 500, { left: 0, top: 300 }],
    ['stops at the right edge', 1800, 500, { left: 1520, top: 300 }],
    ['hangs below a cell at the top', 900, 199, { left: 750, top: 299 }],
  ])('%s', (_, x, y, place) => {
    expect(placeBubble({ x, y, width: 100, height: 100 }, { width: 400, height: 200 }, 1920)).toEqual(place);
  });
});
