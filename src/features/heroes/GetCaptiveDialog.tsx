/*
 * Shows one captured hero, held in a signal that open fills, and offers two ways out: a plain
 * close, or the hero capture view opened on this same hero before the dialog closes.
 */
import { signal } from '@preact/signals';
import { type HeroBean, HeroConstants } from '@/protocol';
import { BaseDialog, Button, openView, PanelConst } from '@/ui';
import { Arrival } from './Arrival';

/** Announces a hero who has been taken captive. */
export class GetCaptiveDialog extends BaseDialog<{ hero: HeroBean }> {
  private readonly hero = signal<HeroBean | undefined>(undefined);

  override open({ hero }: { hero: HeroBean }) {
    this.hero.value = hero;
  }

  override render() {
    // Until open has stored a hero there is nothing to announce, so nothing is drawn.
    if (!this.hero.value) return null;
    return (
      <Arrival heading="俘获武将" hero={this.hero.value}>
        <Button name="btn_sure" kind="lacquer" size="large" onClick={() => this.onClose()}>
          确 定
        </Button>
        <Button name="btn_induce" size="large" onClick={() => this.goToCaptives()}>
          劝 降
        </Button>
      </Arrival>
    );
  }

  private goToCaptives() {
    openView(PanelConst.HeroCaptureView, {
      heroType: HeroConstants.HERO_STATUS_MY_CAPTIVE,
      heroId: this.hero.value?.id,
    });
    this.onClose();
  }
}
