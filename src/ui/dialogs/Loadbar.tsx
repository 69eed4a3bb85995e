/*
 * Covers the stage with a title picture, a progress bar and a tip that changes at random. Opening
 * picks the tips for the lord's level and starts their timer, while setPre moves the bar. Both
 * write to signals, and the drawing follows.
 */
import { signal } from '@preact/signals';
import { assets } from '@/platform/assets';
import { holdBack } from '@/platform/inAdvance';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { ProgressBar } from '../kit';
import { Screen } from '../stack/Screen';
import css from './Loadbar.module.css';

declare module '@/rules/tables/JsonLoad' {
  interface JsonTables {
    loaddialog: readonly { id: number; level: number; content: readonly string[] }[];
  }
}

const TIP_MS = 5000;

/** The loading bar with its tips: `present` shows it and `destroy` ends it. */
export class Loadbar extends Screen {
  /** The tips suit the lord's level, which a higher layer knows. */
  static lordLevel: () => number = () => 1;

  readonly layer = 'loading_bar';
  private readonly fraction = signal(0);
  private readonly tip = signal<string | undefined>(undefined);

  constructor() {
    super('Loadbar');
  }

  override open(): void {
    const level = Loadbar.lordLevel();
    // The last entry at or below the level wins, so the table must rise by level: with entries for
    // 1, 10 and 20, a lord of level 15 gets the tips of 10.
    const tips = JsonLoad.instance.getData('loaddialog')?.findLast((entry) => entry.level <= level)?.content ?? [];
    const nextTip = () => {
      // The current tip is left out so that it doesn't come twice running. With a single tip
      // nothing remains, and the old one stays.
      const others = tips.filter((tip) => tip !== this.tip.value);
      this.tip.value = others[Math.floor(Math.random() * others.length)] ?? this.tip.value;
    };
    nextTip();
    this.scope.every(TIP_MS, nextTip);
    this.scope.add(holdBack());
  }

  /** The bar never goes back. */
  setPre(done: number, total: number): void {
    // After 3 of 4 the fraction is 0.75, and a later 1 of 2 leaves it there. A total of 0 is
    // skipped, as it cannot be divided by.
    if (total > 0) this.fraction.value = Math.max(this.fraction.value, Math.min(1, done / total));
  }

  override render() {
    // Rounded down, so that 100% appears only when the fraction reaches 1.
    const percent = Math.floor(this.fraction.value * 100);
    return (
      <div class={css.cover}>
        <img class={css.picture} src={assets.url('scene/title')} alt="" />
        <div class={css.foot}>
          <p class={css.tip} data-anchor="txt_dialog">
            {this.tip}
          </p>
          <ProgressBar name="bar" tone="gold" value={percent} max={100} caption={`${percent}%`} />
        </div>
      </div>
    );
  }
}
