import { signal } from '@preact/signals';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { countLabel, describeLine } from '@/game/rewards/describeLine';
import { Backdrop, BaseDialog, Label, Scroll } from '@/ui';
import { ItemCell } from '@/widgets/ItemCell';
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

/** Shows what the player has just received. */
export class TreasureBoxDialog extends BaseDialog<{ Award: readonly RewardLine[] }> {
  private readonly lines = signal<readonly RewardLine[]>([]);

  override open({ Award }: { Award: readonly RewardLine[] }) {
    this.lines.value = Award;
  }

  override render() {
    const close = () => this.onClose();
    return (
      <Backdrop name="bg_canvas" onClick={close}>
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: the hint below closes it by keyboard */}
        <div class={css.banner} role="dialog" aria-label="恭喜获得" onClick={close}>
          <div class={css.rays} />
          <h2 class={css.heading}>恭喜获得</h2>
          <Scroll class={css.band}>
            <ul class={css.gains}>
              {this.lines.value.map((line, index) => (
                <Gain key={index} line={line} index={index} />
              ))}
            </ul>
          </Scroll>
        </div>
        <CloseHint onClose={close} />
      </Backdrop>
    );
  }
}
