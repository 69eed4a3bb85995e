import { RichText } from '@/ui';
import css from './Fight.module.css';
import type { TipsControl } from './TipsControl';

const LINES = 3;

/** The replay's own toasts. They keep to the sky, since the usual ones would rise through the thick of the fight. */
export function Tips({ control }: { control: TipsControl }) {
  return (
    <div class={css.tips} role="status">
      {control.shown.value.slice(-LINES).map((tip, index) => (
        <p key={index} data-anchor="tip">
          <RichText text={tip} />
        </p>
      ))}
    </div>
  );
}
