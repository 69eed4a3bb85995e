import css from './Badge.module.css';

/** `true` is a plain dot, a number above zero a dot with that count, anything else no badge. */
export type BadgeValue = boolean | number;

const MAX_COUNT = 99;

/** The red dot on the top right corner of the nearest positioned element, or in the line when `inline`. */
export function Badge({ value, inline }: { value: BadgeValue | undefined; inline?: boolean }) {
  if (!value || Number(value) < 0) return null;
  const count = typeof value === 'number' && (value > MAX_COUNT ? `${MAX_COUNT}+` : value);
  return (
    <span class={inline ? css.badge : `${css.badge} ${css.corner}`} data-badge aria-hidden="true">
      {count}
    </span>
  );
}
