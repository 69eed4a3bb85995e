import type { ComponentChildren } from 'preact';
import { Badge, type BadgeValue } from './Badge';
import css from './Button.module.css';
import { type BoxProps, box, classes } from './box';
import { Glyph, isMark, Mark, Picture } from './pictures';

export interface PressProps extends BoxProps {
  onClick?: () => void;
  disabled?: boolean;
  /** Looks disabled but takes taps, for an action that explains its refusal. */
  grey?: boolean;
  /** Set on a button that stands for a choice. */
  selected?: boolean;
  badge?: BadgeValue;
  /** The accessible name, where what it shows does not say it. */
  label?: string;
  children?: ComponentChildren;
}

/** A button with no look of its own: makes a card, a portrait or a line of text tappable. */
export function Pressable(props: PressProps) {
  return (
    <button
      {...box(props, classes(css.pressable, props.grey && css.grey))}
      type="button"
      disabled={props.disabled}
      aria-label={props.label}
      aria-pressed={props.selected}
      onClick={() => props.onClick?.()}
    >
      {props.children}
      <Badge value={props.badge} />
    </button>
  );
}

/** Gold for the main action, lacquer for the other, dark for minor ones. */
export type ButtonKind = 'gold' | 'lacquer' | 'dark';

export interface ButtonProps extends PressProps {
  kind?: ButtonKind;
  size?: 'small' | 'normal' | 'large';
  /** A glyph or mark before the text. */
  icon?: string;
}

function Icon({ icon }: { icon: string }) {
  return isMark(icon) ? <Mark icon={icon} /> : <Glyph icon={icon} />;
}

export function Button({ kind = 'gold', size = 'normal', icon, ...props }: ButtonProps) {
  return (
    <Pressable {...props} class={classes(css.button, css[kind], css[size], props.class)}>
      {icon && <Icon icon={icon} />}
      {props.children}
    </Pressable>
  );
}

interface IconButtonProps extends PressProps {
  /** A glyph, or one of the marks close, plus, minus, left, right, up, down, check and help. */
  icon?: string;
  /** The URL of a picture that fills the medallion. */
  picture?: string;
  /** Written under the medallion. Without one, give `label`. */
  caption?: string;
  kind?: ButtonKind;
  /** The diameter: 100 with a caption, else 64. */
  size?: number;
}

/** A round medallion. Children are written on it in the brush font. */
export function IconButton({ icon, picture, caption, kind = 'dark', size, badge, ...props }: IconButtonProps) {
  const style = { '--size': `${size ?? (caption ? 100 : 64)}px`, ...props.style };
  return (
    <Pressable {...props} class={classes(css.iconButton, props.class)} style={style}>
      <span class={classes(css.medallion, css[kind])}>
        {picture && <Picture src={picture} class={css.portrait} fit="cover" round />}
        {icon && <Icon icon={icon} />}
        {props.children && <span class={css.inscription}>{props.children}</span>}
        <Badge value={badge} />
      </span>
      {caption && <span class={css.caption}>{caption}</span>}
    </Pressable>
  );
}
