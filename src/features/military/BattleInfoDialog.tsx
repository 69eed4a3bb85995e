/*
 * Lists the marches on both sides of a battle, with the totals of each side above its list. The
 * dialog keeps the object it was opened with and reads the two lists from it at each drawing.
 * BattleInfoView passes itself as that object, so its getters give the lists of the battle it
 * shows at that moment.
 */
import { signal } from '@preact/signals';
import type { MarchHeroesBean } from '@/protocol';
import { colored, markup } from '@/rules/text';
import { BaseDialog, Column, Label, List, Plate, RichText, Row, Window } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import css from './military.module.css';
import { SideMark, type SideName } from './StationSide';
import { BLUE_CAPTION, GOLD_CAPTION, totalsOf } from './sides';

/** Read at each drawing, for others may join meanwhile. */
interface Sides {
  readonly attackHeroes: readonly MarchHeroesBean[];
  readonly defendHeroes: readonly MarchHeroesBean[];
}

/**
 * One march in the list. Without player information the portrait falls back to icon 1 and the name
 * stays empty.
 */
function Contingent({ march: { playerInfo, heroSum, troopSum } }: { march: MarchHeroesBean }) {
  return (
    <>
      <LordPortrait iconId={playerInfo?.iconId ?? 1} size={96} />
      <Column grow gap={4}>
        <Label bold truncate>
          {playerInfo?.playerName}
        </Label>
        <Row wrap>
          <RichText text={markup`${colored(BLUE_CAPTION, '武将：')}${heroSum}`} />
          <RichText text={markup`${colored(BLUE_CAPTION, '兵力：')}${troopSum}`} />
        </Row>
      </Column>
    </>
  );
}

/**
 * The side's name serves three ends: the mark, the style class and the name of the list.
 */
function Side({ side, marches }: { side: SideName; marches: readonly MarchHeroesBean[] }) {
  const { heroes, troops } = totalsOf(marches);
  const total = colored(GOLD_CAPTION, '总   ');
  return (
    <Plate grow class={css[side]}>
      <Row justify="between">
        <SideMark side={side} />
        <RichText
          text={markup`${total}${colored(BLUE_CAPTION, '武将：')}${heroes}   ${colored(GOLD_CAPTION, '兵力：')}${troops}`}
        />
      </Row>
      <List name={side} items={marches} empty="尚无部队加入" render={(march) => <Contingent march={march} />} />
    </Plate>
  );
}

/** Who has joined each side of a battle, and with how many. */
export class BattleInfoDialog extends BaseDialog<Sides> {
  private readonly sides = signal<Sides>({ attackHeroes: [], defendHeroes: [] });

  override open(sides: Sides) {
    // Keep the object itself. Copying its lists here would freeze them, and a spread would lose
    // getters that live on a class.
    this.sides.value = sides;
  }

  override render() {
    // This runs the getters during the drawing, so signals read inside them can bring about the
    // next one.
    const { attackHeroes, defendHeroes } = this.sides.value;
    return (
      <Window title="查看" height={680} row closeOnBackdrop onClose={() => this.onClose()}>
        <Side side="attack" marches={attackHeroes} />
        <Side side="defend" marches={defendHeroes} />
      </Window>
    );
  }
}
