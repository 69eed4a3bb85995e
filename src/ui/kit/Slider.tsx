import { useState } from 'preact/hooks';
import { clamp } from '@/rules/numbers';
import { Button, IconButton } from './Button';
import { type BoundProps, bound } from './bound';
import { type BoxProps, box } from './box';
import css from './Slider.module.css';
import { TextInput } from './TextInput';
import { useRedraw } from './useRedraw';

export interface CountRange {
  /** The value at the far right. */
  max: number;
  /** The lowest value that may be chosen, 0 when absent. It wins over a cap below it. */
  min?: number;
  /** The player can go no further than this, though the slider shows up to `max`. */
  cap?: number;
}

export function clampCount(value: number, { max, min = 0, cap = max }: CountRange): number {
  return clamp(Math.floor(value), min, cap);
}

interface SliderProps extends BoxProps, BoundProps<number>, CountRange {
  /** The accessible name. */
  label?: string;
  disabled?: boolean;
}

/** A whole number from 0 to `max`; a drag beyond `min` or `cap` snaps back. */
export function Slider(props: SliderProps) {
  const [value, change] = bound(props);
  const redraw = useRedraw();
  // With nothing to choose from, the bar is full.
  const [position, length] = props.max > 0 ? [value, props.max] : [1, 1];
  return (
    <input
      {...box(props, css.slider, { '--progress': Math.min(position / length, 1) })}
      type="range"
      min={0}
      max={length}
      value={position}
      disabled={props.disabled}
      aria-label={props.label ?? '数量'}
      aria-valuetext={String(value)}
      onInput={(event) => {
        change(clampCount(Number(event.currentTarget.value), props));
        redraw();
      }}
    />
  );
}

interface CountPickerProps extends SliderProps {
  /** Leaves out the box in which the number is shown and typed. */
  hideNumber?: boolean;
  /** Adds a button that takes the most allowed. */
  maxButton?: boolean;
}

/** A slider between minus and plus. Every move is reported, also one that leaves the value as it was. */
export function CountPicker(props: CountPickerProps) {
  const { max, min, cap, disabled, label = '数量' } = props;
  const [value, change] = bound(props);
  // A number on its way to being typed may be empty or still below the minimum.
  const [draft, setDraft] = useState<string | undefined>(undefined);
  const set = (wanted: number) => {
    setDraft(undefined);
    change(clampCount(wanted, props));
  };
  const type = (text: string) => {
    set(Number(text));
    if (text === '' || Number(text) < (min ?? 0)) setDraft(text);
  };
  return (
    <div {...box(props, css.picker)}>
      <IconButton name="btn_minus" icon="minus" label="减少" disabled={disabled} onClick={() => set(value - 1)} />
      <Slider name="sileder" grow {...{ value, max, min, cap, disabled, label }} onChange={set} />
      <IconButton name="btn_add" icon="plus" label="增加" disabled={disabled} onClick={() => set(value + 1)} />
      {!props.hideNumber && (
        <TextInput
          numeric
          class={css.number}
          label={`输入${label}`}
          value={draft ?? String(value)}
          disabled={disabled}
          onChange={type}
          onCommit={() => setDraft(undefined)}
        />
      )}
      {props.maxButton && (
        <Button name="btn_max" kind="dark" size="small" disabled={disabled} onClick={() => set(cap ?? max)}>
          最大
        </Button>
      )}
    </div>
  );
}
