/*
 * Renders a checkbox inside its label, so that a tap on the drawn mark or the children ticks it
 * too. The value comes from `bound`, and a change goes back the same way to the signal or the
 * callback.
 */
import type { ComponentChildren } from 'preact';
import { type BoundProps, bound } from './bound';
import { type BoxProps, box } from './box';
import { Mark } from './pictures';
import css from './Toggle.module.css';
import { useRedraw } from './useRedraw';

interface ToggleProps extends BoxProps, BoundProps<boolean> {
  /** A tick box, or a sliding switch for a setting. */
  kind?: 'box' | 'switch';
  disabled?: boolean;
  /** The accessible name, when there are no children. */
  label?: string;
  children?: ComponentChildren;
}

export function Toggle(props: ToggleProps) {
  const [checked, change] = bound(props);
  // The browser ticks the box by itself. When the owner keeps the old value nothing else would
  // render, and the tick would stay.
  const redraw = useRedraw();
  return (
    <label {...box(props, css.field)}>
      <input
        type="checkbox"
        class={css.input}
        checked={checked}
        disabled={props.disabled}
        aria-label={props.label}
        onChange={(event) => {
          change(event.currentTarget.checked);
          redraw();
        }}
      />
      {props.kind === 'switch' ? (
        <span class={css.switch} />
      ) : (
        <span class={css.box}>{checked && <Mark icon="check" />}</span>
      )}
      {props.children}
    </label>
  );
}
