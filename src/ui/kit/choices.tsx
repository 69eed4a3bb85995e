/*
 * Draws the controls for a yes or no and for one out of several options, as native inputs inside
 * labels next to styled spans. Both read their value and report a new one through `bound`, then
 * redraw, so that what is shown follows the owner's value and not the browser's own state.
 */
import type { ComponentChildren } from 'preact';
import { useId } from 'preact/hooks';
import { type BoundProps, bound } from './bound';
import { type BoxProps, box, classes } from './box';
import css from './choices.module.css';
import type { OptionsProps } from './options';
import { Mark } from './pictures';
import { useRedraw } from './useRedraw';

export interface ToggleProps extends BoxProps, BoundProps<boolean> {
  /** A tick box, or a sliding switch for a setting. */
  kind?: 'box' | 'switch';
  disabled?: boolean;
  /** The accessible name, when there are no children. */
  label?: string;
  children?: ComponentChildren;
}

export function Toggle(props: ToggleProps) {
  const [checked, change] = bound(props);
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
          // With a plain `value` of false and an owner that ignores the call, the tick lasts only
          // until the redraw.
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

/** Radio buttons in a line, or under each other with `column`. */
export function Choice<T>(props: OptionsProps<T> & { column?: boolean }) {
  // Options are matched by `===`, so an object must be the same instance as the current value to
  // appear chosen.
  const [current, choose] = bound(props);
  // The shared name makes the browser treat the inputs as one group; an id per instance keeps two
  // groups on a page from unticking each other.
  const group = useId();
  const redraw = useRedraw();
  return (
    <div {...box(props, classes(css.group, props.column && css.column))} role="radiogroup" aria-label={props.label}>
      {props.options.map((option, index) => (
        <label key={index} class={css.field} data-anchor={option.name} data-row={index}>
          <input
            type="radio"
            name={group}
            class={css.input}
            checked={option.value === current}
            disabled={option.disabled}
            onChange={() => {
              choose(option.value);
              redraw();
            }}
          />
          <span class={classes(css.box, css.radio)} />
          {option.label}
        </label>
      ))}
    </div>
  );
}
