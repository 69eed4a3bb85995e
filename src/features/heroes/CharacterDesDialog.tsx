/*
 * Shows a weather trait in two panels side by side, its present effect on the left and that of the
 * next level on the right. Opening stores the trait in a signal, and rendering takes the title,
 * the icon and both texts from it.
 */
import { signal } from '@preact/signals';
import { traitText, traitTitle, weatherGlyph, weatherName } from '@/game/heroes/traits';
import type { HeroSkillBean } from '@/protocol';
import { BaseDialog, Label, Mark, Plate, RichText, Row, Slot, Window } from '@/ui';

/** What a trait does now, and what it would do a level higher. */
export class CharacterDesDialog extends BaseDialog<HeroSkillBean> {
  /**
   * Undefined until `open` has run.
   */
  private readonly trait = signal<HeroSkillBean | undefined>(undefined);

  override open(trait: HeroSkillBean) {
    this.trait.value = trait;
  }

  override render() {
    const trait = this.trait.value;
    // Nothing is drawn before a trait is set, since the texts below need one.
    if (!trait) return null;
    return (
      <Window title={weatherName(trait)} size="small" width={1040} closeOnBackdrop onClose={() => this.onClose()}>
        <Row justify="center" gap={24}>
          <Slot icon={weatherGlyph(trait)} size={104} />
          <Label title size="huge" tone="gold">
            {traitTitle(trait)}
          </Label>
        </Row>
        <Row>
          <Plate grow padding={32}>
            <RichText name="txt_now" text={traitText('now', trait)} />
          </Plate>
          <Mark icon="right" />
          <Plate grow glow padding={32}>
            <RichText name="txt_next" text={traitText('next', trait)} />
          </Plate>
        </Row>
      </Window>
    );
  }
}
