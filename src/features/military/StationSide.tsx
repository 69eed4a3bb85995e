/*
 * Draws one side of a battle as a panel: its picture, mark and name, the totals of its marches, a
 * row of faces and the button passed in as children. The picture and the button come from the
 * caller, so the panel serves attackers and defenders alike. SideMark is shared with the dialog
 * that lists the marches.
 */
import type { ComponentChildren } from 'preact';
import type { MarchHeroesBean } from '@/protocol';
import { colored, markup } from '@/rules/text';
import { Column, Label, Picture, Plate, RichText, Row } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import css from './military.module.css';
import { GOLD_CAPTION, totalsOf } from './sides';

/**
 * The row has this many places whatever the number of marches: with two, the last three portraits
 * get no icon, and from the sixth on marches count in the totals alone.
 */
const FACES_SHOWN = 5;

/**
 * The values also serve as class names in the style sheet and as part of the backdrop's path, so
 * renaming one means renaming those too.
 */
export type SideName = 'attack' | 'defend';

export function SideMark({ side }: { side: SideName }) {
  return (
    <Label title size="huge" tone={side === 'attack' ? 'red' : 'blue'}>
      {side === 'attack' ? '攻' : '防'}
    </Label>
  );
}

interface StationSideProps {
  side: SideName;
  name: string;
  picture: ComponentChildren;
  marches: readonly MarchHeroesBean[];
  /** The button that joins it. */
  children: ComponentChildren;
}

export function StationSide({ side, name, picture, marches, children }: StationSideProps) {
  // Computed from the marches at each drawing, so the totals follow the list that is passed in.
  const { heroes, troops } = totalsOf(marches);
  return (
    <Plate name={side} grow class={css[side]} align="center" justify="between">
      <Row class={css.tableau} gap={12} align="end">
        <Picture path={`fight/side/${side}`} backdrop />
        {picture}
        <Column grow class={css.standing} gap={8}>
          <SideMark side={side} />
          <Label size="large" bold truncate>
            {name}
          </Label>
          <RichText text={markup`${colored(GOLD_CAPTION, '武将：')}${heroes}`} />
          <RichText text={markup`${colored(GOLD_CAPTION, '兵力：')}${troops}`} />
        </Column>
      </Row>
      <Row gap={10}>
        {Array.from({ length: FACES_SHOWN }, (_, index) => (
          <LordPortrait key={index} iconId={marches[index]?.playerInfo?.iconId} size={96} />
        ))}
      </Row>
      {children}
    </Plate>
  );
}
