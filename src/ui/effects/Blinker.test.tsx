/*
 * Checks that the blinking class comes and goes with `start`.
 */
import { render } from '@testing-library/preact';
import { expect, it } from 'vitest';
import { Blinker } from './Blinker';
import css from './effects.module.css';

it('blinks anew each time that it is started', () => {
  const { container, rerender } = render(<Blinker start={false}>将</Blinker>);
  // The middle render must drop the class, or the third could not start the animation anew; the
  // selector then finds nothing, hence undefined.
  const isBlinking = [true, false, true].map((start) => {
    rerender(<Blinker start={start}>将</Blinker>);
    return container.querySelector(`.${css.blinking}`)?.textContent;
  });
  expect(isBlinking).toEqual(['将', undefined, '将']);
});
