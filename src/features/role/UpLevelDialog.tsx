/*
 * Tells the player what a new level has brought: the level, the limits that rose and the rewards.
 * open looks up the award data of the old and the new level, levelGains compares them, and the
 * result is stored in a signal that render draws from. A tap on the backdrop, the heading or the
 * line at the bottom closes the dialog.
 */
import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { Backdrop, BaseDialog, Column, Glyph, Label, Pressable, Row } from '@/ui';
import { Fanfare } from '@/widgets/Fanfare';
import { RewardList } from '@/widgets/items/RewardList';
import { LordFigure } from '@/widgets/LordPortrait';
import { type LevelGains, levelGains } from './levelGains';
import css from './role.module.css';

export interface LevelUpArgs {
  readonly oldlevel: number;
  readonly nowlevel: number;
}

/** What a new level has brought the lord. */
export class UpLevelDialog extends BaseDialog<LevelUpArgs> {
  private readonly gains = signal<LevelGains | undefined>(undefined);

  /**
   * The old level's data is needed too, because the limits are shown as differences. If either
   * level has none, the dialog closes without having drawn anything.
   */
  override open({ oldlevel, nowlevel }: LevelUpArgs) {
    const [before, after] = [oldlevel, nowlevel].map((level) => Player.instance.getPlayerUpLevelAwardOfLevel(level));
    if (before && after) this.gains.value = levelGains(before, after);
    else this.onClose();
  }

  override render() {
    // Nothing is drawn until open has stored the gains.
    if (!this.gains.value) return null;
    // Every rise here is above zero, as levelGains drops the rest; that is why the plus sign below
    // can be written as plain text. Both lists may be empty, and the reward list is then left out.
    const { level, limits, rewards } = this.gains.value;
    const close = () => this.onClose();
    return (
      <Backdrop name="bg_canvas" onClick={close}>
        <Fanfare heading="君主升级" onClick={close}>
          <Row justify="center" gap={64} class={css.levelUp}>
            <LordFigure iconId={Player.instance.getBean().iconId} width={400} height={510} fading />
            <Column gap={20}>
              <Label name="txt_level" title tone="gold" class={css.newLevel}>
                {level}级
              </Label>
              {limits.map(({ label, icon, rise }) => (
                <Row key={label}>
                  <Glyph icon={icon} size={40} tone="gold" />
                  <Label size="large">{label}</Label>
                  <Label size="large" tone="green" bold>
                    +{rise}
                  </Label>
                </Row>
              ))}
              {rewards.length > 0 && <RewardList name="list" lines={rewards} named />}
            </Column>
          </Row>
        </Fanfare>
        <Pressable name="btn_close" onClick={close}>
          <Label tone="dim">点击画面继续</Label>
        </Pressable>
      </Backdrop>
    );
  }
}
