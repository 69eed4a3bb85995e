/*
 * Shows one newly gained hero from data that open stores in a signal. Its button goes through the
 * overridden onClose, which is where the caller's callback is run.
 */
import { signal } from '@preact/signals';
import type { HeroBean } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseDialog, Button, guide, Label } from '@/ui';
import { Arrival } from './Arrival';

const t = texts('ui_dialog');

interface GetHeroData {
  readonly hero: HeroBean;
  /** Runs as the dialog closes. */
  readonly fun?: () => void;
}

/** Announces a hero who has joined the player. */
export class GetHeroDialog extends BaseDialog<GetHeroData> {
  private readonly data = signal<GetHeroData | undefined>(undefined);

  override open(data: GetHeroData) {
    this.data.value = data;
  }

  /**
   * The callback runs before the base close, so the dialog has not yet been closed by it at that
   * moment. The optional chaining lets a caller leave the callback out.
   */
  override onClose() {
    this.data.value?.fun?.();
    super.onClose();
  }

  override render() {
    if (!this.data.value) return null;
    const note = guide.running && (
      <Label name="txt_tips" size="large" outlined>
        {t('GetHeroDialog.非正式获得')}
      </Label>
    );
    return (
      <Arrival heading="获得武将" hero={this.data.value.hero} note={note}>
        <Button name="btn_sure" size="large" onClick={() => this.onClose()}>
          确 定
        </Button>
      </Arrival>
    );
  }
}
