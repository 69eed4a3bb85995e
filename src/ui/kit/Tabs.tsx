import { Badge } from './Badge';
import { bound } from './bound';
import { box } from './box';
import type { OptionsProps } from './options';
import css from './Tabs.module.css';

/** A tab bar, or with `side` a column of tabs. A tap on the open tab is reported too. */
export function Tabs<T>(props: OptionsProps<T> & { side?: boolean }) {
  const [current, choose] = bound(props);
  return (
    <div
      {...box(props, props.side ? css.side : css.bar)}
      role="tablist"
      aria-label={props.label}
      aria-orientation={props.side ? 'vertical' : 'horizontal'}
    >
      {props.options.map((option, index) => (
        <button
          key={index}
          type="button"
          role="tab"
          class={css.tab}
          data-anchor={option.name}
          data-row={index}
          aria-selected={option.value === current}
          disabled={option.disabled}
          onClick={() => choose(option.value)}
        >
          {option.label}
          <Badge value={option.badge} />
        </button>
      ))}
    </div>
  );
}
