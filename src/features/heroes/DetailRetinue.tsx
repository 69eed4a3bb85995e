/*
 * Shows a hero's equipment, weather traits and deputies, with buttons to dismiss him or appoint a
 * deputy. Pieces and traits come from the hero, while the deputy slots are worked out from the
 * hero and the commission together. Until the commission has rules, plain titled frames that
 * cannot be pressed stand in for the slots. What happens after a dismissal or a wish to appoint is
 * left to the parent's callbacks.
 */
import { placeTraits } from '@/game/heroes/traits';
import type { HeroBean } from '@/protocol';
import { Button, Cells, DialogConst, Heading, Label, openDialog, Plate, Pressable, Row } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { HeroTraits } from '@/widgets/heroes/HeroTraits';
import { PieceSlot } from '@/widgets/items/PieceSlot';
import { type Commission, type DeputySlot, deputySlots, SLOT_TITLES } from './commission';
import { dismiss, openEquipment } from './detailActions';
import css from './heroes.module.css';
import { PART_NAMES, wornOn } from './pieces';

const SLOT_SIZE = 90;

interface DetailRetinueProps {
  hero: HeroBean;
  /**
   * An empty `rulelist` is taken to mean that the slots are not known yet.
   */
  commission: Commission;
  /**
   * Called both for a slot without a deputy and for the appoint button, and is not told which slot
   * was pressed.
   */
  onChooseSlot: () => void;
  onDismissed: () => void;
}

/** What the hero has about him: equipment, traits and deputies. */
export function DetailRetinue({ hero, commission, onChooseSlot, onDismissed }: DetailRetinueProps) {
  // Placed once and shared, so the deputy's dialog gets the traits in the same arrangement as the
  // row shown here.
  const skillsort = placeTraits(hero.skills);
  // A slot with a deputy opens his dialog, along with the rule of that slot. One without a deputy
  // leads to the choosing instead, even when it is locked.
  const openSlot = ({ deputy, rule }: DeputySlot) => {
    if (deputy) openDialog(DialogConst.LegatusDesDialog, { simpcomhero: deputy, rule, herobean: hero, skillsort });
    else onChooseSlot();
  };

  // Parts are numbered from 1 while the captions are indexed from 0, so the third caption belongs
  // to `equip3` and to part 3. A lock is drawn only on a slot without a deputy, so one who holds a
  // locked slot still shows his portrait plainly.
  return (
    <Plate width={580} justify="between" gap={6} padding={20}>
      <Heading>装备</Heading>
      <Row justify="around" gap={0}>
        {PART_NAMES.map((caption, index) => (
          <PieceSlot
            key={caption}
            name={`equip${index + 1}`}
            piece={wornOn(hero, index + 1)}
            caption={caption}
            size={SLOT_SIZE}
            vacant
            onClick={() => openEquipment(hero, index + 1)}
          />
        ))}
      </Row>
      <Heading>天气特性</Heading>
      <HeroTraits
        name="txt_character"
        traits={skillsort}
        onSelect={(trait) => openDialog(DialogConst.CharacterDesDialog, trait)}
      />
      <Heading>副将</Heading>
      <Cells name="txt_legatus" columns={5} class={css.deputies}>
        {deputySlots(hero, commission).map((slot, row) => (
          <div key={slot.title} data-row={row}>
            <Pressable class={css.deputy} onClick={() => openSlot(slot)}>
              <Label size="small">{slot.title}</Label>
              <HeroPortrait
                hero={slot.deputy && { iconId: slot.deputy.iconId }}
                size={SLOT_SIZE}
                locked={slot.locked && !slot.deputy}
                vacant
              />
              <Label size="small" truncate tone={slot.deputy ? 'gold' : 'dim'}>
                {slot.label}
              </Label>
            </Pressable>
          </div>
        ))}
        {/* The server has yet to tell of the slots. */}
        {commission.rulelist.length === 0 &&
          SLOT_TITLES.map((title) => (
            <div key={title} class={css.deputy}>
              <Label size="small">{title}</Label>
              <HeroPortrait hero={undefined} size={SLOT_SIZE} />
            </div>
          ))}
      </Cells>
      <Row justify="between">
        <Button name="btn_layoff" kind="dark" size="small" icon="exit" onClick={() => dismiss(hero, onDismissed)}>
          解雇武将
        </Button>
        <Button name="btn_legatus" kind="lacquer" size="small" icon="people" onClick={onChooseSlot}>
          任命副将
        </Button>
      </Row>
    </Plate>
  );
}
