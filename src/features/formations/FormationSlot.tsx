import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { AssetConst } from '@/platform/AssetConst';
import type { HeroBean } from '@/protocol';
import { texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { Column, classes, Glyph, Label, Picture, Pressable, ProgressBar, Row, Slot } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import css from './formations.module.css';
import { HoldToDrag } from './HoldToDrag';

const t = texts('ui-hero');

const SLOT_ANCHOR = 'slot';

interface FormationSlotProps {
  slot: number;
  hero: HeroBean | undefined;
  onTap: () => void;
  /** The hero was dragged onto another slot, or off the board. */
  onDrop: (hero: HeroBean, target: number | undefined) => void;
}

function Officer({ hero }: { hero: HeroBean }) {
  const limit = HeroUtil.getMaxTroop(hero);
  const troopName = BarracksInfo.instance.getTroopName(hero.troopId);
  return (
    <>
      <HeroName hero={hero} align="center" truncate />
      <Row gap={10}>
        <HeroPortrait hero={hero} size={104} grey={!isIdle(hero)} />
        <Column grow gap={2} align="center">
          <Label size="small">{`${hero.level}${t('名称.等级')}`}</Label>
          {hero.troopId > 0 && <Picture src={AssetConst.getTroopIdUrl2(hero.troopId)} size={52} />}
        </Column>
      </Row>
      <Label size="small" align="center" truncate>{`${troopName}${hero.currTroop}/${limit}`}</Label>
      <ProgressBar value={hero.currTroop} max={limit} label="兵力" />
    </>
  );
}

function Vacancy() {
  return (
    <Column gap={8} align="center">
      <Slot vacant />
      <Label tone="gold" size="large" title>
        空
      </Label>
    </Column>
  );
}

function Lock({ slot }: { slot: number }) {
  const level = FormationManager.instance.getUnlockLVOfCol(slot + 1);
  const text = level === undefined ? '尚未开放' : t('hero_formation.解锁', { level });
  return (
    <Column gap={8} align="center">
      <Glyph icon="lock" size={72} tone="dim" />
      <Label tone="dim" align="center">{`${text.slice(0, 2)}\n${text.slice(2)}`}</Label>
    </Column>
  );
}

export const isOpen = (slot: number) => slot < FormationManager.instance.getColMax();

/** One place on the board, under the title that it confers. */
export function FormationSlot({ slot, hero, onTap, onDrop }: FormationSlotProps) {
  const isLocked = !hero && !isOpen(slot);
  const unmanned = isLocked ? <Lock slot={slot} /> : <Vacancy />;
  const card = (
    <Pressable name={SLOT_ANCHOR} class={classes(css.slot, hero && css.manned, isLocked && css.locked)} onClick={onTap}>
      <span class={css.title}>{t(`hero_formation_title_${slot}`)}</span>
      <Column grow gap={6} padding={10} justify="center">
        {hero ? <Officer hero={hero} /> : unmanned}
      </Column>
    </Pressable>
  );
  return (
    <div data-row={slot} class={css.place}>
      {hero ? (
        <HoldToDrag onDrop={(place) => onDrop(hero, place?.name === SLOT_ANCHOR ? place.row : undefined)}>
          {card}
        </HoldToDrag>
      ) : (
        card
      )}
    </div>
  );
}
