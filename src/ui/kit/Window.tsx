import type { ComponentChildren } from 'preact';
import { useId } from 'preact/hooks';
import { IconButton } from './Button';
import { type BoxProps, box, classes } from './box';
import { type FlexProps, flexStyle } from './layout';
import { isOnControl } from './rows';
import css from './Window.module.css';

interface BackdropProps extends BoxProps {
  /** A tap beside the children. */
  onClick?: () => void;
  /** Takes the taps without dimming what is behind. */
  clear?: boolean;
  children?: ComponentChildren;
}

/** Covers the stage, takes its taps, and centres its children. */
export function Backdrop(props: BackdropProps) {
  return (
    <div {...box(props, css.backdrop)}>
      <div class={classes(css.shade, !props.clear && css.dim)} aria-hidden="true" onClick={() => props.onClick?.()} />
      {props.children}
    </div>
  );
}

export interface WindowProps extends FlexProps {
  title: ComponentChildren;
  /** Gives the window its close button. */
  onClose?: () => void;
  /** 900 wide and as tall as its content; 1200 by 780; 1520 by 890; 1820 by 980. */
  size?: 'small' | 'medium' | 'large' | 'full';
  closeOnBackdrop?: boolean;
  /** A tap on the window closes it too, except on its controls. */
  closeOnPanel?: boolean;
  /** Above the body: the tab bar, and whatever shares its line. */
  tabs?: ComponentChildren;
  /** Below the body, centred: the buttons. */
  footer?: ComponentChildren;
  /** Lays the body's children side by side, each at full height; otherwise the body is a column. */
  row?: boolean;
}

export function Window(props: WindowProps) {
  const { title, onClose, size = 'medium', tabs, footer } = props;
  const tapPanel = ({ target }: MouseEvent) => {
    if (!isOnControl(target)) onClose?.();
  };
  const titleId = useId();
  const characters = typeof title === 'string' ? title.length : undefined;
  return (
    <Backdrop onClick={props.closeOnBackdrop || props.closeOnPanel ? onClose : undefined}>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard has the close button */}
      <div
        {...box(props, classes(css.window, css[size]))}
        role="dialog"
        aria-labelledby={titleId}
        data-surface="dark"
        onClick={props.closeOnPanel ? tapPanel : undefined}
      >
        <div class={css.lintel} style={{ '--characters': characters }}>
          <h2 id={titleId} class={css.plaque}>
            {title}
          </h2>
        </div>
        {tabs && <div class={css.tabs}>{tabs}</div>}
        <div class={classes(css.body, props.row && css.row)} style={flexStyle(props)}>
          {props.children}
        </div>
        {footer && <div class={css.footer}>{footer}</div>}
        {onClose && (
          <IconButton
            name="btn_close"
            label="关闭"
            icon="close"
            kind="lacquer"
            size={80}
            class={css.close}
            onClick={onClose}
          />
        )}
      </div>
    </Backdrop>
  );
}
