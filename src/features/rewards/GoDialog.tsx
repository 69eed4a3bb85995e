/*
 * Tells the player what a locked feature is waiting for and offers one button that leads there.
 * The entry is stored on opening, and needsHall then decides both the title and the destination.
 * Anything that doesn't wait for the hall level is taken to wait for the exercise ladder.
 */
import { signal } from '@preact/signals';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { GPS } from '@/game/navigation';
import { lockText } from '@/game/player/lockText';
import { GPSType, OpenFunctionType } from '@/protocol';
import type { OpenFunction } from '@/rules/openfunction';
import { texts } from '@/rules/text';
import { BaseDialog, Button, Column, Label, Plate, Slot, Window } from '@/ui';
import { CloseHint } from './CloseHint';

const t = texts('openfunction');

/**
 * Shared by render and go, so that the title always matches where the button leads.
 */
const needsHall = (entry: OpenFunction) => entry.openType === OpenFunctionType.HallLevel;

/** Leads the player to what unlocks a feature: the hall, or the exercise ladder. */
export class GoDialog extends BaseDialog<OpenFunction> {
  private readonly entry = signal<OpenFunction | undefined>(undefined);

  override open(entry: OpenFunction) {
    this.entry.value = entry;
  }

  override render() {
    const entry = this.entry.value;
    // Nothing is drawn until an entry has been stored.
    if (!entry) return null;
    // Used for the window and for the hint at its foot, so both end the dialog in the same way.
    const close = () => this.onClose();
    return (
      <Window title="功能解锁" size="small" onClose={close} closeOnPanel footer={<CloseHint onClose={close} />}>
        <Plate row gap={28} padding={32}>
          <Slot icon="lock" />
          <Column grow gap={6}>
            <Label name="txt_title" size="large" tone="gold" bold>
              {needsHall(entry) ? t('功能.title.1') : entry.openName}
            </Label>
            <Label tone="dim" size="small">
              {lockText(entry)}
            </Label>
          </Column>
          <Button name="btn_go" onClick={() => this.go(entry)}>
            前 往
          </Button>
        </Plate>
      </Window>
    );
  }

  private go(entry: OpenFunction) {
    // The dialog goes first, then the destination opens.
    this.onClose();
    if (needsHall(entry)) GPS(GPSType.OpenFiefLobbyView);
    else GPS(GPSType.OpenPractiseDefenceView, PractiseManager.instance.getPlayerBean().maxExerId);
  }
}
