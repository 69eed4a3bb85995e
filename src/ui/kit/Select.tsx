/*
 * Draws an opener button and, while open, a scrolling menu of option buttons. `bound` supplies the
 * chosen value and its setter, while the open state is local. Picking an option closes the menu
 * and then reports the value; pressing or focusing elsewhere, or Escape, closes it without a
 * choice.
 */
import { useEffect, useRef, useState } from 'preact/hooks';
import { bound } from './bound';
import { box, classes } from './box';
import css from './fields.module.css';
import type { OptionsProps } from './options';
import { Mark } from './pictures';
import { Scroll } from './Scroll';

interface SelectProps<T> extends OptionsProps<T> {
  /** Shown while no option has the value. */
  placeholder?: string;
  /** Opens upward, for a select near the bottom of its window. */
  up?: boolean;
  disabled?: boolean;
}

/** A drop-down. It is drawn on the stage, since the browser's own would ignore the stage's scale. */
export function Select<T>(props: SelectProps<T>) {
  const [current, choose] = bound(props);
  const [open, setOpen] = useState(false);
  const root = useRef<HTMLDivElement>(null);
  const opener = useRef<HTMLButtonElement>(null);

  useEffect(() => {
    if (!open) return;
    const dismiss = (event: Event) => {
      // The opener lies inside `root`, so pressing it does not count as outside. Otherwise the
      // press would close the menu and the click after it would open it again.
      const outside = event.target instanceof Node && !root.current?.contains(event.target);
      if (outside || (event instanceof KeyboardEvent && event.key === 'Escape')) setOpen(false);
    };
    // `focusin` covers tabbing out of the select, which involves no pointer.
    const types = ['pointerdown', 'focusin', 'keydown'];
    // Listening in the capture phase means a handler further down that stops propagation cannot
    // keep the menu open. Removal must pass the same flag, or the listeners would stay.
    for (const type of types) document.addEventListener(type, dismiss, true);
    return () => {
      for (const type of types) document.removeEventListener(type, dismiss, true);
    };
  }, [open]);

  const pick = (value: T) => {
    setOpen(false);
    // The option that had focus disappears with the menu, so focus goes back to the opener. This
    // comes before `choose`, so focus set by the change handler is not taken away again.
    opener.current?.focus();
    choose(value);
  };

  return (
    <div {...box(props, css.select)} ref={root} data-surface="dark">
      <button
        ref={opener}
        type="button"
        class={classes(css.field, css.opener)}
        title={props.label}
        aria-expanded={open}
        disabled={props.disabled}
        onClick={() => setOpen(!open)}
      >
        <span>{props.options.find((option) => option.value === current)?.label ?? props.placeholder ?? '请选择'}</span>
        <Mark icon={open ? 'up' : 'down'} />
      </button>
      {open && (
        <Scroll class={classes(css.menu, props.up && css.up)} gap={0}>
          {props.options.map((option, index) => (
            <button
              key={index}
              type="button"
              class={css.option}
              data-anchor={option.name}
              data-row={index}
              aria-pressed={option.value === current}
              disabled={option.disabled}
              onClick={() => pick(option.value)}
            >
              {option.label}
            </button>
          ))}
        </Scroll>
      )}
    </div>
  );
}
