import { signal } from '@preact/signals';
import type { HeroBean } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseDialog, Button, guide, Label, Window } from '@/ui';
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

  override onClose() {
    this.data.value?.fun?.();
    super.onClose();
  }

  override render() {
    if (!this.data.value) return null;
    const footer = (
      <Button name="btn_sure" onClick={() => this.onClose()}>
        确 定
      </Button>
    );
    return (
      <Window name="bg_canvas" title="获得武将" size="small" footer={footer}>
        <Arrival hero={this.data.value.hero}>
          {guide.running && (
            <Label name="txt_tips" tone="gold" outlined>
              {t('GetHeroDialog.非正式获得')}
            </Label>
          )}
        </Arrival>
      </Window>
    );
  }
}
