/*
 * Checks the kit's controls, mostly by rendering one, sending it browser events and comparing what
 * the DOM shows with what reached the signal or callback. Clamping of counts is tested as a plain
 * function, and the time tests run on a fake clock that they move by hand. A shared hook unmounts
 * the trees and restores the real clock after each case.
 */
import { signal } from '@preact/signals';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { AssetConst } from '@/platform/AssetConst';
import { markup } from '@/rules/text';
import { Countdown, CountPicker, clampCount, everySecond, Picture, ProgressBar, RichText, TextInput, Toggle } from '.';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const type = (field: HTMLElement, value: string) => fireEvent.input(field, { target: { value } });

it('shows another picture for one that cannot be fetched', () => {
  vi.spyOn(AssetConst, 'instead').mockReturnValue('https://example.test/instead.webp');
  render(<Picture src="https://example.test/lost.webp" alt="头像" />);
  const picture = screen.getByRole<HTMLImageElement>('img');
  fireEvent.error(picture);
  expect(picture.src).toBe('https://example.test/instead.webp');
});

describe('TextInput', () => {
  it('leaves the text to an open composition, even across a render', () => {
    const text = signal('');
    const onEnter = vi.fn();
    const { rerender } = render(<TextInput value={text} maxLength={2} onEnter={onEnter} />);
    const field = screen.getByRole<HTMLInputElement>('textbox');

    fireEvent(field, new Event('compositionstart'));
    type(field, 'zhugeliang');
    // The new label forces a render in the middle of the composition, which must not write the
    // signal's empty text over the field.
    rerender(<TextInput value={text} maxLength={2} onEnter={onEnter} label="名字" />);
    fireEvent.keyDown(field, { key: 'Enter' });
    expect([text.value, field.value]).toEqual(['', 'zhugeliang']);

    type(field, '诸葛亮');
    fireEvent(field, new Event('compositionend'));
    // The composition is over by now, so only the key code tells that this Enter belonged to it.
    fireEvent.keyDown(field, { key: 'Enter', keyCode: 229 });
    expect([text.value, field.value]).toEqual(['诸葛', '诸葛']);
    expect(onEnter).not.toHaveBeenCalled();

    fireEvent.keyDown(field, { key: 'Enter' });
    expect(onEnter.mock.calls).toEqual([['诸葛']]);
  });

  it('keeps only digits when numeric, full-width ones included', () => {
    const text = signal('');
    render(<TextInput value={text} numeric />);
    // Normalising turns the full-width ２ into 2; the minus and the e are dropped, which leaves 12.
    type(screen.getByRole('textbox'), '-1e２');
    expect(text.value).toBe('12');
  });
});

describe('CountPicker', () => {
  // In the third row the cap of 0 lies below the minimum of 1, and the minimum wins.
  it.each([
    [100, { max: 100, min: 1, cap: 40 }, 40],
    [0, { max: 100, min: 1, cap: 40 }, 1],
    [5, { max: 100, min: 1, cap: 0 }, 1],
    [7.9, { max: 10 }, 7],
  ])('clamps %d within %o to %d', (wanted, range, expected) => {
    expect(clampCount(wanted, range)).toBe(expected);
  });

  it('snaps a drag back to the cap, and reports moves that change nothing', () => {
    const onChange = vi.fn();
    render(<CountPicker value={signal(1)} min={1} max={100} cap={40} onChange={onChange} />);
    const slider = screen.getByRole<HTMLInputElement>('slider');
    fireEvent.click(screen.getByRole('button', { name: '减少' }));
    type(slider, '100');
    // The count is at 40 already, so the value does not change, but the slider still has to be
    // moved back from 90.
    type(slider, '90');
    expect(onChange.mock.calls).toEqual([[1], [40], [40]]);
    expect(slider.value).toBe('40');
  });

  it('lets a number pass below the minimum while it is typed', () => {
    const count = signal(50);
    render(<CountPicker value={count} min={10} max={100} />);
    const field = screen.getByRole<HTMLInputElement>('textbox');
    // Raising the field itself to 10 would make it impossible to type 25 digit by digit, so only
    // the signal gets the minimum.
    type(field, '2');
    expect([field.value, count.value]).toEqual(['2', 10]);
    type(field, '250');
    expect([field.value, count.value]).toEqual(['100', 100]);
  });
});

it('undoes a tick that its owner refuses', () => {
  render(<Toggle value={false}>自动</Toggle>);
  const toggle = screen.getByRole<HTMLInputElement>('checkbox');
  fireEvent.click(toggle);
  expect(toggle.checked).toBe(false);
});

// A maximum of 0 gives an empty bar despite the division; 30 of 20 would be 150 and stops at 100.
it.each([
  [5, 0, '0'],
  [30, 20, '100'],
  [-1, 20, '0'],
])('fills a bar of %d out of %d to %s%%', (value, max, percent) => {
  render(<ProgressBar value={value} max={max} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(percent);
});

it('shows markup as elements, and strings and values as typed', () => {
  const hostile = '<img src=x onerror=alert(1)><color=#f00>';
  const { container } = render(
    <>
      <RichText text={hostile} />
      <RichText text={markup`<color=#00ff00>${hostile}</color><br/><img src='../unknown' />`} />
    </>,
  );
  // The same string comes out as text twice, once as a plain string and once as a value inside the
  // template, whose own colour and line break do become elements.
  expect(container.textContent).toBe(hostile + hostile);
  expect(container.querySelector('img')).toBeNull();
  expect(container.querySelector<HTMLElement>('span > span')?.style.getPropertyValue('--tint')).toBe('#00ff00');
  expect(container.querySelectorAll('br')).toHaveLength(1);
});

describe('time', () => {
  it('counts down by whole seconds, and ends once for each deadline', () => {
    vi.useFakeTimers({ now: 0 });
    const onEnd = vi.fn();
    const { container, rerender } = render(<Countdown until={1500} now={Date.now} onEnd={onEnd} />);
    // Each step notes the text before the clock moves and the calls after it: at 0 ms 1500 remain,
    // at 501 ms 999, at 1499 ms 1, and at 6499 ms the deadline has passed.
    const seen = [501, 998, 5000].map((step) => {
      const text = container.textContent;
      act(() => void vi.advanceTimersByTime(step));
      return [text, onEnd.mock.calls.length];
    });
    expect(seen).toEqual([
      ['00:00:01', 0],
      ['00:00:00', 0],
      ['00:00:00', 1],
    ]);
    rerender(<Countdown until={1500} now={Date.now} onEnd={onEnd} />);
    expect(container.textContent).toBe('00:00:00');
    expect(onEnd).toHaveBeenCalledTimes(1);
    // The clock stands at 6499, so the new deadline is past from the start and ends at once.
    rerender(<Countdown until={2000} now={Date.now} onEnd={onEnd} />);
    expect(onEnd).toHaveBeenCalledTimes(2);
  });

  it('renders a clock each second, and keeps no timer once it is gone', () => {
    // Only intervals and the date are faked, so the timer count at the end cannot include timeouts
    // set by the renderer.
    vi.useFakeTimers({ now: 0, toFake: ['setInterval', 'clearInterval', 'Date'] });
    const Clock = () => {
      everySecond();
      return <>{Date.now()}</>;
    };
    const { container, unmount } = render(<Clock />);
    act(() => void vi.advanceTimersByTime(1000));
    expect(container.textContent).toBe('1000');
    unmount();
    expect(vi.getTimerCount()).toBe(0);
  });
});
