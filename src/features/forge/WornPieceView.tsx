import { signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { EquipManager } from '@/game/equipment/EquipManager';
import type { HeroPart } from '@/game/equipment/HeroPart';
import { BaseView, Button, Label, openView, PanelConst, RichText, Window } from '@/ui';
import { Section } from './Bench';
import { type Piece, withType } from './pieces';
import { t } from './wording';

type SlotView = (typeof PanelConst)['HeroEquipReplaceView' | 'EquipStrengthenDetailView' | 'EquipAdvanceView'];

/** A screen that works on the piece in one slot of one hero, and leads on to the others of that slot. */
export abstract class WornPieceView extends BaseView<HeroPart> {
  private readonly slot = signal<HeroPart | undefined>(undefined);
  protected abstract readonly title: string;

  protected abstract renderBench(piece: Piece): ComponentChildren;

  /** The piece as it is now, or as it was last seen. */
  private get piece(): Piece | undefined {
    const equip = this.slot.value?.equip;
    return withType(EquipManager.instance.getPlayerEquip(equip?.id) ?? equip);
  }

  override open(slot: HeroPart) {
    this.slot.value = slot;
  }

  override render() {
    const { piece } = this;
    return (
      <Window title={this.title} size="large" onClose={() => this.onClose()}>
        {piece && this.renderBench(piece)}
      </Window>
    );
  }

  protected renderDescription({ type }: Piece) {
    return (
      <Section title="装备说明">
        <RichText text={t.rich('ui_equip.佩戴等级', { level: type.requireLevel })} />
        <Label size="small" tone="dim">
          {type.desc}
        </Label>
      </Section>
    );
  }

  protected renderReplaceButton() {
    return (
      <Button name="btn_replace" kind="dark" onClick={() => this.handOver(PanelConst.HeroEquipReplaceView)}>
        更 换
      </Button>
    );
  }

  protected handOver(view: SlotView) {
    const slot = this.slot.value;
    if (slot) openView(view, slot);
    this.onClose();
  }
}
