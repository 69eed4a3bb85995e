import { vi } from 'vitest';
import { SECOND_MS } from '@/rules/time';
import { type AnchorPath, anchors } from '@/ui/anchors';
import type { Lord } from '../sandbox/core';
import { type Entry, PASSWORD } from '../sandbox/entry';
import { line } from './line';
import { errors, openPage, toasts } from './page';
import { lordOf, sandbox } from './world';

const MINUTE_MS = 60_000;
const STEP_MS = 50;
const ALMOST_AT_ONCE_MS = 100;

// ---- what he sees

const all = (selector: string, within: ParentNode | undefined) =>
  within ? [...within.querySelectorAll<HTMLElement>(selector)] : [];
const isShown = (element: Element) => !element.closest('[hidden]');

/** The front instance of a screen. */
export const screen = (name: string) => all(`[data-screen="${name}"]`, document).findLast(isShown);
export const isOpen = (name: string) => screen(name) !== undefined;
/** All that is written on a screen, or on the whole page. */
export const text = (name?: string) =>
  ((name === undefined ? document.body : screen(name))?.textContent ?? '').replace(/\s+/g, ' ').trim();
/** The names of the screens on the page, the front one last. */
export const screens = () =>
  all('[data-screen]', document)
    .filter(isShown)
    .map((element) => element.dataset.screen ?? '');

/** For the message of a test that fails. */
export const seen = () =>
  [
    `Screens: ${screens().join(', ')}`,
    ...screens()
      .filter((name) => name !== 'Toasts' && text(name))
      .slice(-2)
      .map((name) => `${name}: ${text(name)}`),
    `Toasts: ${toasts.join(' | ')}`,
    `Errors: ${errors.slice(0, 3).join(' | ')}`,
    `Last requests: ${sandbox.received.slice(-8).map(({ name }) => name)}`,
  ].join('\n');

/** With `row`: that row of the list of this name, or the control of this name within that row. */
export const anchor = (path: AnchorPath, row?: number) => anchors.element(path, row);

/** The button or row with this label; spaces don't matter. */
export function button(name: string, label: string | RegExp): HTMLElement | undefined {
  const bare = (words: string | null) => (words ?? '').replace(/\s/g, '');
  const isMeant = (element: HTMLElement) =>
    [element.getAttribute('aria-label'), element.textContent]
      .map(bare)
      .some((words) => (typeof label === 'string' ? words === bare(label) : label.test(words)));
  return all('button, a, [data-row]', screen(name)).find((element) => isShown(element) && isMeant(element));
}

/** Whether a request or a scene is being waited for, behind an overlay that takes every tap. */
export const isWaiting = () => isOpen('LoadingPred') || isOpen('Loadbar');

/** Whether the overlay of a wait or of the tutorial takes the taps. The latter lets them through its hole. */
function isCovered(element: HTMLElement): boolean {
  const isBelow = (cover: Element | undefined) =>
    cover !== undefined && (element.compareDocumentPosition(cover) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0;
  const isInHole = element.closest('[data-pointed]') && anchor('GuideDialog/hole') && !button('GuideDialog', '继续');
  const covers = [screen('Loadbar'), screen('LoadingPred'), isInHole ? undefined : anchor('GuideDialog/stage')];
  return covers.some(isBelow);
}

/** A finger would reach it, and it is not switched off. */
const canTap = (element: HTMLElement | undefined): element is HTMLElement =>
  element !== undefined && isShown(element) && !element.closest('[inert], [disabled]') && !isCovered(element);

// ---- how time goes by for him

/** Time goes by for the client and the servers alike. */
export async function pass(ms: number): Promise<void> {
  await vi.advanceTimersByTimeAsync(ms);
}

/** Hours go by at once. As on a device that wakes up, each timer that has fallen due fires once. */
export async function advance(ms: number): Promise<void> {
  const { clock } = setTimeout as unknown as { clock: { jump(ms: number): void } };
  clock.jump(ms);
  await pass(SECOND_MS);
}

/** Waits until there is such a thing, a minute at most, and returns it. */
export async function until<T>(what: string, look: () => T | undefined | false, ms = MINUTE_MS): Promise<T> {
  for (let waited = 0; waited <= ms; waited += STEP_MS) {
    const found = look();
    if (found) return found;
    await pass(STEP_MS);
    // Scripts arrive in real time, which the fake clock must not outrun.
    await vi.dynamicImportSettled();
  }
  throw new Error(`No ${what} within ${ms / 1000} seconds`);
}

/** Waits for a toast with these words, unless there has been one in this page. */
export const toast = (words: string) => until(`toast "${words}"`, () => toasts.some((other) => other.includes(words)));

// ---- what he does

export function press(element: HTMLElement): void {
  const isControl = element.matches('button, input, [role=row]');
  const target = isControl ? element : (element.querySelector<HTMLElement>('button:not([disabled])') ?? element);
  // A place on a map is a button for the keyboard alone: a finger there touches the picture.
  if (!target.closest('[data-map]')) {
    const touch = { bubbles: true, cancelable: true, pointerId: 1, clientX: 430, clientY: 320 };
    for (const type of ['pointerdown', 'pointerup']) target.dispatchEvent(new PointerEvent(type, touch));
  }
  target.click();
}

async function tapWhenPossible(what: string, find: () => HTMLElement | undefined): Promise<void> {
  press(
    await until(`${what} to tap`, () => {
      const element = find();
      return canTap(element) && element;
    }),
  );
  await pass(ALMOST_AT_ONCE_MS);
}

/** Taps a control or a place on a map, as soon as it is there and nothing lies over it. */
export const tap = (path: AnchorPath, row?: number) =>
  tapWhenPossible(row === undefined ? path : `${path} ${row}`, () => anchor(path, row));

/** The same by what is written on it. */
export const tapButton = (name: string, label: string | RegExp) =>
  tapWhenPossible(`${name} "${label}"`, () => button(name, label));

export async function fill(path: AnchorPath, words: string): Promise<void> {
  const field = await until(`${path} to write in`, () => {
    const element = anchor(path);
    const input = element?.matches('input, textarea') ? element : element?.querySelector('input, textarea');
    return canTap(element) && (input as HTMLInputElement | HTMLTextAreaElement | undefined);
  });
  field.focus();
  field.value = words;
  field.dispatchEvent(new Event('input', { bubbles: true }));
  field.dispatchEvent(new Event('change', { bubbles: true }));
  await pass(ALMOST_AT_ONCE_MS);
}

/** He has waited long enough for a reply, and taps the overlay away. */
export async function giveUp(): Promise<void> {
  await until('overlay', () => isOpen('LoadingPred'));
  await pass(3 * SECOND_MS);
  await tap('LoadingPred/bg_mask');
}

/** Says yes to the standard question, and returns it. */
export async function confirm(): Promise<string> {
  const question = await until('question', () => isOpen('ConfirmDialog') && text('ConfirmDialog'));
  await tap('ConfirmDialog/btn_sure');
  return question;
}

/** Closes windows and dialogs until only the map and its controls are left. */
export async function closeWindows(): Promise<void> {
  for (;;) {
    await until('end of the wait', () => !isWaiting());
    const exits = screens().flatMap((name) => [anchor(`${name}/btn_close`), anchor(`${name}/btn_back`)]);
    const exit = exits.findLast(canTap);
    if (!exit) return;
    press(exit);
    await pass(ALMOST_AT_ONCE_MS);
  }
}

// ---- how he comes in

export const inMain = () =>
  until('main scene', () => document.querySelector('[data-scene="Main"]') && isOpen('MainView') && !isWaiting());

/** From the login scene's first sight to the list of servers. */
export async function signIn(account = 'player1'): Promise<void> {
  await until('sign-in form', () => {
    for (const path of ['alert/btn_agree', 'LoginNotice/btn_close', 'Login/btn_change_accounts'] as const) {
      const control = anchor(path);
      if (canTap(control)) press(control);
    }
    return anchor('Login/s1');
  });
  await fill('Login/s1', account);
  await fill('Login/s2', PASSWORD);
  await tap('Login/btn_login');
}

async function signInAs(lord: Lord): Promise<Lord> {
  await signIn(lord.account);
  await tap('Login/btn_start');
  await inMain();
  return lord;
}

/** Opens the page and takes a player's road to the main scene. The device remembers earlier visits. */
export async function enter(entry: Entry = {}): Promise<Lord> {
  const lord = lordOf(entry);
  await openPage();
  return signInAs(lord);
}

/** In the same page, the player leaves for the login scene, where another signs in. */
export async function changeAccount(entry: Entry): Promise<Lord> {
  const lord = lordOf(entry);
  line.cut();
  await tap('CloseDialog/btn_click');
  return signInAs(lord);
}
