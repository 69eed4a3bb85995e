/*
 * Shows a grid of portraits beside a large figure of the lord and sends the picked icon to the
 * server. The `choice` signal links the parts: a tap in the grid sets it, the render that follows
 * changes both the figure and the marked portrait, and `submit` reads it.
 */
import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { range } from '@/rules/numbers';
import { ask, BaseView, Button, Grid, Label, Plate, Window } from '@/ui';
import { LordPortrait, lordFigureUrl } from '@/widgets/LordPortrait';
import { Showcase } from '@/widgets/Showcase';

const PORTRAITS = range(1, 12);

/** A new lord chooses his face. There is no way out but to choose. */
export class SelectedPlayerIconView extends BaseView {
  override readonly layer = 'view_top';
  /**
   * A face is chosen from the start, so confirming without a tap sends icon 1.
   */
  private readonly choice = signal(1);

  override render() {
    const choice = this.choice.value;
    const footer = (
      <Button name="btn_sure" onClick={() => this.submit()}>
        确认选择
      </Button>
    );
    return (
      <Window name="bg_canvas" title="选择形象" size="large" height={860} row footer={footer}>
        <Showcase
          scenery="scene/hall"
          width={520}
          subject={lordFigureUrl(choice)}
          caption={
            <Label title size="huge" tone="gold">
              {Player.instance.getBean().playerName}
            </Label>
          }
        />
        <Plate grow padding={16}>
          <Grid
            name="list"
            label="形象"
            bare
            columns={4}
            gap={16}
            items={PORTRAITS}
            selected={(iconId) => iconId === choice}
            onSelect={(iconId) => (this.choice.value = iconId)}
            render={(iconId, _, selected) => (
              <LordPortrait iconId={iconId} label={`形象${iconId}`} size={190} selected={selected} />
            )}
          />
        </Plate>
      </Window>
    );
  }

  private submit() {
    // Reporting and closing wait for the callback of `ask`, so the view stays up while the request
    // is under way. `chosen` is reported before the view closes.
    ask(request.user_changeIcon(this.choice.value), () => {
      this.report('chosen');
      this.onClose();
    });
  }
}
