/*
 * Drives the mounted stage through the registry by name, on a fake clock, and checks what a player
 * could see and reach. Small fixture screens write each step of their life to one shared `log`, so
 * a test can compare the order of calls as a single array. What is drawn is read back from the
 * `data-screen` elements, and controls are found through `anchors`. Every test starts with a new
 * log, fresh registrations and a new stage.
 */
import { signal } from '@preact/signals';
import { act, cleanup, fireEvent, screen as page, render } from '@testing-library/preact';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameNet, NetConst, request } from '@/net';
import { CommonResponse, ServerTimeResponse } from '@/protocol';
import { anchors, ask, BaseDialog, BaseView, Button, Column, DialogCtrl, guide, Stage, screens, TextInput } from '@/ui';

const REPLY = NetConst.Building_upgradeBuilding_Reader;
/**
 * Holds HTML, colour tags and the `$&` pattern that `String.replace` expands. The single quotes
 * keep `${name}` literal, so an exact match proves that nothing on the way interpreted the text.
 */
const HOSTILE = '<img src=x onerror=alert(1)><color=#ff0000>[颜色开始#ff0000结束]$&${name}';
const dialogs = DialogCtrl.instance;
let log: string[];
/**
 * Set by `Slow.loading`, so it is usable only after a `SiegeBattle` has begun to load; each new
 * load replaces it.
 */
let assets: { arrive(): void; fail(): void };

class Plain extends BaseView<string> {
  override init() {
    log.push('init');
    this.follow(REPLY, () => log.push('reply'));
    this.onRefusal([REPLY], () => request.user_serverTime());
    // Ticks once a second until the scope is disposed, which is why waiting 1000 ms after opening
    // gives exactly one tick.
    this.scope.every(1000, () => log.push('tick'));
  }
  override open(data: string) {
    log.push(data);
  }
  override render() {
    return (
      <Button name="go" onClick={() => log.push('go')}>
        {this.name}
      </Button>
    );
  }
}

/**
 * Closing takes it off the stage but keeps it alive: it still hears replies and ticks, and opening
 * it again skips `init`.
 */
class Hiding extends Plain {
  override readonly isclose = false;
}

/**
 * Its loading ends only when a test calls `arrive` or `fail`, so the time in between can be
 * examined.
 */
class Slow extends Plain {
  override readonly conceals = ['main' as const];
  override loading() {
    return new Promise<void>((arrive, fail) => {
      assets = { arrive, fail };
    });
  }
}

class Hud extends Plain {
  override readonly layer = 'main';
}

class Multiple extends BaseDialog {
  override readonly Ismultiple = true;
  override render() {
    return null;
  }
}

/** Fails in the step that it is opened with, or draws nothing. */
class Broken extends BaseDialog<'open' | 'render' | 'nothing'> {
  /**
   * Kept from `open` for `render`, which runs later and takes no arguments.
   */
  private fault = '';
  override open(fault: string) {
    this.fault = fault;
    if (fault === 'open') throw new Error('broken');
  }
  override render() {
    if (this.fault === 'render') throw new Error('broken');
    return null;
  }
}

/**
 * Fails before `open` is reached, unlike `Broken`, whose faults come in `open` or `render`.
 */
class Stillborn extends Plain {
  override init() {
    throw new Error('broken');
  }
}

class Letter extends BaseView {
  private readonly text = signal('');
  override render() {
    return (
      <Column>
        <TextInput name="text" value={this.text} onEnter={(text) => log.push(`sent ${text}`)} />
        <Button name="send" onClick={() => log.push('pressed')} />
      </Column>
    );
  }
}

/**
 * Names in document order, which runs from the bottom up. The selector is glued to the attribute
 * selector, so pass a suffix such as `[inert]`. Concealed screens sit under a `hidden` element and
 * are left out, as is the toast host.
 */
const drawn = (selector = '') =>
  [...document.querySelectorAll<HTMLElement>(`[data-screen]${selector}`)]
    .filter((element) => !element.closest('[hidden]'))
    .map((element) => element.dataset.screen)
    .filter((name) => name !== 'Toasts');
/**
 * The async advance also runs pending promise callbacks, so `wait(0)` is enough to let a settled
 * load take effect.
 */
const wait = (ms: number) => act(async () => void (await vi.advanceTimersByTimeAsync(ms)));
const open = (...args: Parameters<typeof screens.open>) => act(() => screens.open(...args));
const reply = (fields = {}) => act(() => gameNet.emit(REPLY, CommonResponse.create(fields)));

beforeEach(() => {
  // Must come before `render`, or timers started by the stage would run on the real clock.
  vi.useFakeTimers();
  log = [];
  screens.register({
    BuildView: Plain,
    MailView: Hiding,
    SiegeBattle: Slow,
    MainView: Hud,
    SpDialog: Multiple,
    GoDialog: Broken,
    GetDialog: Stillborn,
    ChatMainView: Letter,
  });
  render(<Stage />);
});

afterEach(async () => {
  // Screens go first, then leftover timers run out while the stage is still mounted and the clock
  // still fake. Restoring real timers earlier would leave nothing for `wait` to advance.
  screens.clear();
  await wait(3000);
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a view', () => {
  it('keeps its place when opened again, and comes to the front only from hiding', async () => {
    await open('MailView', 'first');
    await open('BuildView', 'other');
    await open('MailView', 'second');
    // The second opening passes new data but leaves the view beneath `BuildView`, which covers it
    // and makes it inert.
    expect(drawn()).toEqual(['MailView', 'BuildView']);
    expect(drawn('[inert]')).toEqual(['MailView']);

    await act(() => screens.close('MailView'));
    await open('MailView', 'third');
    expect(drawn()).toEqual(['BuildView', 'MailView']);
    expect(log).toEqual(['init', 'first', 'init', 'other', 'second', 'third']);
  });

  it.each([
    ['BuildView', []],
    ['MailView', ['reply', 'tick']],
  ] as const)('%s, once closed, has no anchor and hears %j', async (name, heard) => {
    await open(name, 'data');
    expect(anchors.element(`${name}/go`)).toBeDefined();
    await act(() => screens.close(name));
    // Drops what opening wrote, so that only what is heard after closing counts.
    log = [];
    await reply();
    await wait(1000);
    expect(log).toEqual(heard);
    expect(anchors.element(`${name}/go`)).toBeUndefined();
  });

  it('ends with its scene, hidden or loading', async () => {
    await open('MailView', 'hidden');
    await act(() => screens.close('MailView'));
    await open('SiegeBattle', 'loading', true);
    await act(() => screens.clear());
    log = [];
    // The load settles after its scene has ended and must not bring the view back.
    assets.arrive();
    await reply();
    await wait(1000);
    expect([log, drawn()]).toEqual([[], []]);
  });

  it('opens once, with the first data, after its bar has stood full, and keeps what it conceals', async () => {
    await open('MainView', 'hud');
    const hud = anchors.element('MainView/go');
    await open('SiegeBattle', 'first', true);
    // Still loading, so this call starts nothing new and its data is dropped: the log holds
    // `first` alone.
    await open('SiegeBattle', 'second', true);
    assets.arrive();
    // 299 ms and then 1 ms pin the full bar's stay to 300 ms.
    await wait(299);
    expect(drawn()).toEqual(['MainView', 'Loadbar']);
    expect(page.getByText('100%')).toBeDefined();
    await wait(1);
    expect(drawn()).toEqual(['SiegeBattle']);
    expect(anchors.element('MainView/go')).toBeUndefined();
    // Skips the two entries that `MainView` wrote on opening.
    expect(log.slice(2)).toEqual(['init', 'first']);

    await act(() => screens.close('SiegeBattle'));
    // The same element, not an equal one: concealing hides the layer without unmounting it.
    expect(anchors.element('MainView/go')).toBe(hud);
  });

  it('can be opened again after its assets have failed', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    await open('SiegeBattle', 'first', true);
    assets.fail();
    await wait(0);
    expect(drawn()).toEqual([]);
    expect(page.getByText('加载失败')).toBeDefined();

    // Without the third argument there is no bar to stand full, so the view shows as soon as its
    // assets arrive.
    await open('SiegeBattle', 'second');
    assets.arrive();
    await wait(0);
    expect(drawn()).toEqual(['SiegeBattle']);
  });

  it('ends the overlay once everybody who waits has been answered, and toasts a refusal as typed', async () => {
    await open('BuildView', 'data');
    const upgrade = () => ask(request.building_upgradeBuilding(1, 1), () => log.push('upgraded'));
    await act(() => [1, 2].forEach(upgrade));
    // One reply answers one of the two requests, so the overlay stays for the other.
    await reply({ ok: -1, errorMsg: HOSTILE });
    expect(drawn()).toEqual(['BuildView', 'LoadingPred']);
    expect(page.getByRole('status').textContent).toBe(HOSTILE);
    await act(() => screens.close('BuildView'));
    await reply();
    // The callback belongs to the request and not to the view, so it runs although `BuildView` has
    // closed.
    expect([drawn(), log.at(-1)]).toEqual([[], 'upgraded']);
  });

  it('looks again when an order is refused, and tells of that refusal alone', async () => {
    const look = vi.spyOn(request, 'user_serverTime');
    const refusal = { ok: -1, errorMsg: '已满' };
    await open('MailView', 'data');
    await act(() => ask(request.building_upgradeBuilding(1, 1)));
    await reply(refusal);
    expect(look).toHaveBeenCalledOnce();
    // This answers the refresh that the view made by itself. Its refusal must add no toast, and
    // `getByRole` would throw if it found two.
    await act(() => gameNet.emit(NetConst.User_serverTime_Reader, ServerTimeResponse.create(refusal)));
    expect([drawn(), page.getByRole('status').textContent]).toEqual([['MailView'], '已满']);
    await act(() => screens.close('MailView'));
    await reply(refusal);
    // Hidden but alive, the view no longer looks again on a refusal.
    expect(look).toHaveBeenCalledOnce();
  });

  it('can be typed in under the overlay, but neither pressed nor sent', async () => {
    await open('ChatMainView', undefined);
    const field = anchors.element('ChatMainView/text') as HTMLInputElement;
    field.focus();
    // Tries both ways to act, since a click and the Enter key are caught by separate handlers.
    const press = () => {
      anchors.element('ChatMainView/send')?.click();
      fireEvent.keyDown(field, { key: 'Enter' });
    };
    // Both calls share one `act`, so the press comes before the overlay is drawn. It must be held
    // back by the stack's state, not by the DOM.
    act(() => {
      dialogs.showLoading();
      press();
    });
    await act(() => void fireEvent.input(field, { target: { value: '你好' } }));
    press();
    expect([log, document.activeElement, field.closest('[inert]')]).toEqual([[], field, null]);

    // Tapping the mask this early does not close the overlay; after 3000 ms it does, and the next
    // press counts at once.
    await act(() => anchors.element('LoadingPred/bg_mask')?.click());
    press();
    expect(log).toEqual([]);
    await wait(3000);
    await act(() => anchors.element('LoadingPred/bg_mask')?.click());
    press();
    expect(log).toEqual(['pressed', 'sent 你好']);
  });

  it('lets the tutorial hear a tap first, and consume it', async () => {
    const stop = guide.listen((screen, moment, data) => {
      log.push(`${screen} ${moment} ${JSON.stringify(data)}`);
      // Consumes taps only. The first click therefore stops at the listener, and after `stop` the
      // second reaches the button and logs `go`.
      return moment === 'tap';
    });
    await open('BuildView', 'data');
    fireEvent.click(page.getByRole('button'));
    stop();
    fireEvent.click(page.getByRole('button'));
    expect(log).toEqual(['init', 'data', 'BuildView open "data"', 'BuildView tap {"name":"go"}', 'go']);
  });
});

describe('dialogs', () => {
  it('makes a multiple dialog anew each time', async () => {
    await open('SpDialog', undefined);
    await open('SpDialog', undefined);
    expect(drawn()).toEqual(['SpDialog', 'SpDialog']);
  });

  it.each([
    ['GetDialog', undefined, []],
    ['GoDialog', 'open', []],
    ['GoDialog', 'render', []],
    ['GoDialog', 'nothing', ['GoDialog']],
  ] as const)('%s, broken in "%s", leaves the rest usable', async (name, fault, left) => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    await open('BuildView', 'data');
    await open(name, fault);
    // A dialog that draws nothing stays on the stage but covers nothing, so `BuildView` remains
    // within reach beside it.
    expect(drawn(':not([inert])')).toEqual(['BuildView', ...left]);
    expect(error).toHaveBeenCalledTimes(left.length === 0 ? 1 : 0);
  });

  // The last two rows close the dialog without an answer, even by a tap on the text itself.
  it.each([
    ['btn_sure', ['yes']],
    ['btn_click', ['no']],
    ['btn_close', []],
    ['txt', []],
  ])('a confirmation shows its text as typed, and %s runs %j', async (button, ran) => {
    const answer = (word: string) => () => log.push(word);
    await act(() => dialogs.showConfirmDialog(HOSTILE, answer('yes'), answer('no')));
    expect(anchors.element('ConfirmDialog/txt')?.textContent).toBe(HOSTILE);
    await act(() => anchors.element(`ConfirmDialog/${button}`)?.click());
    expect([log, drawn()]).toEqual([ran, []]);
  });

  it('puts the connection prompt above the overlay', async () => {
    await act(() => dialogs.showCloseDialog('断开'));
    // Opened second, yet it ends up beneath: the layer decides, not the order of opening.
    await act(() => void dialogs.showLoading());
    expect(drawn(':not([inert])')).toEqual(['CloseDialog']);
  });
});
