/*
 * Lays the minimap, the point bar and, while an order waits, the chooser of marches over the
 * siege. It keeps no state: standing and colours are read from the mock battle's signals, and a
 * picked march goes straight back through onPick.
 */
import type { ReadonlySignal } from '@preact/signals';
import type { MapMarchBean } from '@/protocol';
import { countPoints } from '@/rules/siege/cells';
import { Fact, Label, Plate, Row } from '@/ui';
import { SafeArea } from '@/ui/effects/SafeArea';
import { MarchChooser } from '@/widgets/siege/MarchChooser';
import { PointBar } from '@/widgets/siege/PointBar';
import type { Gain } from '@/widgets/siege/SiegeBoard';
import { SiegeMiniMap } from '@/widgets/siege/SiegeMiniMap';
import { segmentCountOf } from './armies';
import { CITY, GRID } from './battlefield';
import type { MockBattle } from './MockBattle';
import css from './tutorial-siege.module.css';

interface Props {
  battle: MockBattle;
  /**
   * Comes from the board, not the battle: captures on their way into the point bar, which the
   * battle's gained callback waits for.
   */
  gains: ReadonlySignal<readonly Gain[]>;
  /** Given while an order waits for a march. */
  onPick: ((march: MapMarchBean) => void) | undefined;
}

/**
 * The text keys go by march id, and the chooser lists the player's marches 1 to 7 alone, so the
 * enemy's id is not looked up here.
 */
const leaderOf = (march: MapMarchBean) => ({ segmentCount: segmentCountOf(march) });

/** The heads-up display of the tutorial's siege: how it stands, and the chooser of marches. */
export function SiegeBattleViewGuide({ battle, gains, onPick }: Props) {
  // Counted afresh from the cells, so the numbers cannot drift from the map: the defenders' 9
  // becomes 8 once step 7's outpost is taken.
  const points = countPoints(battle.cells.value);
  return (
    <SafeArea>
      <SiegeMiniMap size={GRID.size} city={CITY} relations={battle.relations.value} />
      <Plate name="guide2_23" class={css.standing} gap={2} padding={14}>
        <PointBar points={points} gains={gains.value} />
        <Row justify="between" class={css.numbers}>
          <Label name="txt_attack_points" tone="red">{`攻方  ${points.attack}`}</Label>
          <Fact name="txt_addrule" label="守城方攻击加成" tone="green">
            0%
          </Fact>
          <Label name="txt_defend_points" tone="blue">{`防方${points.defend}`}</Label>
        </Row>
      </Plate>
      {onPick && <MarchChooser marches={battle.marches.value} leaderOf={leaderOf} onPick={onPick} />}
    </SafeArea>
  );
}
