/*
 * Compares a hero's attributes and traits without and with one of his deputies. The data handed to
 * `open` describes the hero with the deputy already counted in, so the "before" column is worked
 * out backwards: the bonus is subtracted from each attribute, and a trait shared with the deputy
 * loses one level. Both halves draw their rows through `renderChange`, and a tap on a trait opens
 * its own dialog.
 */
import { signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { hasTrait, type PlacedTraits, TRAIT_PLACES, traitTitle } from '@/game/heroes/traits';
import { type CommHeroRuleBean, eventType, type HeroBean, HeroSkillBean, type SimpleCommHeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES, ATTRIBUTES } from '@/rules/heroes/attributes';
import { deputyBonus } from '@/rules/heroes/deputies';
import {
  BaseDialog,
  Column,
  DialogConst,
  Glyph,
  Heading,
  Label,
  Mark,
  openDialog,
  Plate,
  Pressable,
  Row,
  Window,
} from '@/ui';
import { ATTRIBUTE_ICONS } from '@/widgets/heroes/HeroAttributes';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TierStars } from '@/widgets/heroes/TierStars';

interface DeputyDetails {
  readonly simpcomhero: SimpleCommHeroBean;
  readonly rule: CommHeroRuleBean;
  /** His figures include what the deputy adds. */
  readonly herobean: HeroBean;
  /**
   * Indexed by place in the order of `TRAIT_PLACES`; a place may be without a trait.
   */
  readonly skillsort: PlacedTraits;
}

/**
 * The label also serves as the key, so labels must differ within one list of rows.
 */
function renderChange(icon: string, label: string, before: ComponentChildren, after: ComponentChildren) {
  return (
    <Row key={label} gap={10}>
      <Glyph icon={icon} size={34} tone="gold" />
      <Label tone="dim" width={88}>
        {label}
      </Label>
      <Column grow={3} align="center">
        {before}
      </Column>
      <Mark icon="right" />
      <Column grow={4} align="center">
        {after}
      </Column>
    </Row>
  );
}

/**
 * Since `herobean` includes the bonus, a figure of 120 with a bonus of 20 is drawn as 100 before
 * and 120（+20） after. Adding the bonus to `herobean` would count it twice.
 */
function renderAttributes({ simpcomhero: deputy, rule, herobean }: DeputyDetails) {
  const bonus = deputyBonus({ deputy, rule });
  return ATTRIBUTES.map((attribute) =>
    renderChange(
      ATTRIBUTE_ICONS[attribute],
      ATTRIBUTE_NAMES[attribute],
      <Label>{herobean[attribute] - bonus[attribute]}</Label>,
      <Label tone="green">{`${herobean[attribute]}（+${bonus[attribute]}）`}</Label>,
    ),
  );
}

/**
 * `raised` may be passed as undefined, which the default turns into false, so an empty or unshared
 * trait is never drawn in green.
 */
function renderTrait(trait: HeroSkillBean | undefined, raised = false) {
  if (!trait) return <Label tone="dim">无</Label>;
  return (
    <Pressable onClick={() => openDialog(DialogConst.CharacterDesDialog, trait)}>
      <Label tone={raised ? 'green' : undefined}>{traitTitle(trait)}</Label>
    </Pressable>
  );
}

function renderTraits({ simpcomhero: deputy, skillsort }: DeputyDetails) {
  return TRAIT_PLACES.map(({ icon, label }, place) => {
    const trait = skillsort[place];
    // For an empty place this is undefined, and so is `alone`, which makes both columns show 无.
    const shared = trait && hasTrait(deputy.skills, trait);
    // A shared trait at level 3 is shown as level 2 before and level 3 after; an unshared one is
    // the same on both sides. The lower level goes into a new bean because the original is still
    // drawn in the "after" column and belongs to the caller's data.
    const alone = shared ? HeroSkillBean.create({ ...trait, level: trait.level - 1 }) : trait;
    return renderChange(icon, label, renderTrait(alone), renderTrait(trait, shared));
  });
}

/** A hero without and with one of his deputies. */
export class LegatusDesDialog extends BaseDialog<DeputyDetails> {
  private readonly data = signal<DeputyDetails | undefined>(undefined);

  override init() {
    // Lets other code close this dialog through the event, without holding a reference to it.
    this.on(eventType.Closeitemdesdialog, () => this.onClose());
  }

  override open(data: DeputyDetails) {
    this.data.value = data;
  }

  override render() {
    const data = this.data.value;
    // There is nothing to compare until `open` has set the data.
    if (!data) return null;
    const deputy = data.simpcomhero;
    return (
      <Window title="副将属性" onClose={() => this.onClose()}>
        <Plate row glow gap={32} justify="center">
          <HeroPortrait hero={deputy} size={130} />
          <Column gap={8}>
            <Label title size="huge" tone="gold">
              {deputy.name}
            </Label>
            <TierStars count={deputy.segmentCount} size={40} />
          </Column>
        </Plate>
        <Row grow>
          <Plate name="attributes" grow justify="between" gap={8}>
            <Heading>属性提升</Heading>
            {renderAttributes(data)}
          </Plate>
          <Plate name="traits" grow justify="between" gap={8}>
            <Heading>特性提升</Heading>
            {renderTraits(data)}
          </Plate>
        </Row>
      </Window>
    );
  }
}
