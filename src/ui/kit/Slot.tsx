import type { ComponentChildren } from 'preact';
import { Badge } from './Badge';
import { Pressable, type PressProps } from './Button';
import { box, classes } from './box';
import { Glyph, Mark, Picture } from './pictures';
import css from './Slot.module.css';
import { qualityColor } from './tones';

export interface SlotProps extends PressProps {
  /** A URL. */
  picture?: string;
  /** A glyph, in place of a picture. */
  icon?: string;
  /** From 1 (white) to 6 (red): the colour of the frame. */
  quality?: number;
  /** Written in the lower right corner. */
  count?: ComponentChildren;
  /** Written in the upper left corner, such as a level. */
  corner?: ComponentChildren;
  /** Written under the slot. */
  caption?: ComponentChildren;
  locked?: boolean;
  /** Shows a plus while there is no picture: the slot asks to be filled. */
  vacant?: boolean;
  /** The side, 120 when absent. */
  size?: number;
}

/** The framed square in which an item or a portrait stands. With `onClick` it is a button. */
export function Slot({ badge, ...props }: SlotProps) {
  const { picture, icon, quality, count, corner, caption, locked, label, size = 120 } = props;
  const style = { '--size': `${size}px`, '--frame': quality ? qualityColor(quality) : undefined, ...props.style };
  const content = (
    <>
      <span class={classes(css.frame, props.selected && css.selected, (locked || props.grey) && css.dull)}>
        {picture && <Picture src={picture} class={css.picture} alt={label} />}
        {icon && <Glyph icon={icon} />}
        {props.vacant && !picture && !icon && !locked && <Mark icon="plus" />}
        {locked && <Glyph icon="lock" class={css.lock} />}
        {corner !== undefined && <span class={css.corner}>{corner}</span>}
        {count !== undefined && <span class={css.count}>{count}</span>}
        {props.children}
        <Badge value={badge} />
      </span>
      {caption !== undefined && <span class={css.caption}>{caption}</span>}
    </>
  );
  if (!props.onClick) return <span {...box({ ...props, style }, css.slot)}>{content}</span>;
  const name = label ?? (caption === undefined ? '查看' : undefined);
  return (
    <Pressable {...props} grey={false} label={name} class={classes(css.slot, props.class)} style={style}>
      {content}
    </Pressable>
  );
}
