import type { ComponentChildren } from 'preact';
import { type BoxProps, box } from './box';
import css from './lists.module.css';

/** What stands where there is nothing to show: far hills under the moon, and a line of text. */
export function Empty(props: BoxProps & { children?: ComponentChildren }) {
  return (
    <div {...box(props, css.empty)}>
      <svg viewBox="0 0 240 110" aria-hidden="true">
        <circle cx="182" cy="26" r="15" opacity=".5" />
        <path d="M84 96C104 84 116 44 134 42S152 70 166 68 178 54 190 60 210 90 238 96Z" opacity=".25" />
        <path d="M2 96C30 90 40 58 52 56S62 64 68 54 78 12 90 12 104 50 116 62 140 90 170 96Z" opacity=".45" />
        <path d="M30 102H130V104H30ZM146 102H206V104H146ZM84 108H170V110H84Z" opacity=".35" />
      </svg>
      {props.children ?? '暂无内容'}
    </div>
  );
}
