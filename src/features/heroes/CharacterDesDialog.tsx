import { signal } from '@preact/signals';
import { traitText, traitTitle, weatherName } from '@/game/heroes/traits';
import type { HeroSkillBean } from '@/protocol';
import { BaseDialog, Heading, Mark, Plate, RichText, Row, Window } from '@/ui';

/** What a trait does now, and what it would do a level higher. */
export class CharacterDesDialog extends BaseDialog<HeroSkillBean> {
  private readonly trait = signal<HeroSkillBean | undefined>(undefined);

  override open(trait: HeroSkillBean) {
    this.trait.value = trait;
  }

  override render() {
    const trait = this.trait.value;
    if (!trait) return null;
    return (
      <Window title={weatherName(trait)} size="small" width={1040} closeOnBackdrop onClose={() => this.onClose()}>
        <Heading center>{traitTitle(trait)}</Heading>
        <Row>
          <Plate grow padding={32}>
            <RichText name="txt_now" text={traitText('now', trait)} />
          </Plate>
          <Mark icon="right" />
          <Plate grow padding={32}>
            <RichText name="txt_next" text={traitText('next', trait)} />
          </Plate>
        </Row>
      </Window>
    );
  }
}
