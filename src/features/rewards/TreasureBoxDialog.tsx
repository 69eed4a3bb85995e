/*
 * Shows gained rewards as a row of cells under a congratulation heading, and adds later rewards to
 * the ones already on view. The gains that open receives are added to a signal, so a call on an
 * open dialog redraws it with the longer list. Each line is turned into a name, picture and count
 * only when drawn. Backdrop, heading and hint all share one close handler.
 */
import { signal } from '@preact/signals';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { countLabel, describeLine } from '@/game/rewards/describeLine';
import { Backdrop, BaseDialog, Label } from '@/ui';
import { Fanfare } from '@/widgets/Fanfare';
import { ItemCell } from '@/widgets/items/ItemCell';
import { CloseHint } from './CloseHint';
import css from './TreasureBoxDialog.module.css';

function Gain({ line, index }: { line: RewardLine; index: number }) {
  const gain = describeLine(line);
  return (
    <li class={css.gain} style={{ '--index': index }} data-row={index}>
      <ItemCell info={gain.info} size={144} plain />
      <Label quality={gain.info.quality} align="center">
        {gain.info.name}
      </Label>
      <Label tone="gold" bold>
        {countLabel(gain)}
      </Label>
    </li>
  );
}

/**
 * A caller that leaves isInterlude out gets false, even if an earlier call on the same dialog had
 * set it.
 */
interface Gains {
  Award: readonly RewardLine[];
  isInterlude?: boolean;
}

/** For every reward, not only chests. One that comes while it is open joins the others. */
export class TreasureBoxDialog extends BaseDialog<Gains> {
  override isInterlude = false;
  private readonly lines = signal<readonly RewardLine[]>([]);

  override open({ Award, isInterlude = false }: Gains) {
    // A new array is assigned because a signal notifies by identity; pushing into the old one
    // would redraw nothing. Rows are only ever added at the end, so the index is a steady key and
    // earlier rows keep their elements.
    this.lines.value = [...this.lines.value, ...Award];
    this.isInterlude = isInterlude;
  }

  override render() {
    const close = () => this.onClose();
    return (
      <Backdrop name="bg_canvas" onClick={close}>
        <Fanfare heading="恭喜获得" onClick={close}>
          <ul class={css.gains}>
            {this.lines.value.map((line, index) => (
              <Gain key={index} line={line} index={index} />
            ))}
          </ul>
        </Fanfare>
        <div class={css.hint}>
          <CloseHint onClose={close} />
        </div>
      </Backdrop>
    );
  }
}
