/*
 * Previews and starts the advance of a piece from the smithy's list. `accepts` lets in pieces
 * whose type has a `changeBean`, `advanceOf` gives the target and its materials, and `renderBench`
 * sets the piece and the target side by side with the changed bonuses. A press goes to
 * `tryAdvance`, whose callback decides whether the flourish plays.
 */
import { Button } from '@/ui';
import { Needs } from '@/widgets/items/Needs';
import { AdvanceTerms } from './AdvanceTerms';
import { advanceOf, tryAdvance } from './advancing';
import { Bench, BonusSection, Section } from './Bench';
import { comparedLines } from './bonuses';
import { Flourish } from './Flourish';
import { Becomes, Exhibit } from './Hearth';
import { PiecePage } from './PiecePage';
import { lookOf, type Piece } from './pieces';

/** The smithy's page that turns a piece into the next of its line. */
export class EquipAdvanceListView extends PiecePage {
  protected override readonly flourish = new Flourish(this.scope, 'advance');

  protected override get heir() {
    return 'nothing' as const;
  }

  protected override accepts({ type }: Piece) {
    return type.changeBean !== undefined;
  }

  protected override renderBench(piece: Piece) {
    const { equip, type } = piece;
    // Both exhibits show the same level because an advance keeps it, and without a target the
    // piece is compared with itself. In the callback the flourish plays only if `hasLeft` returns
    // false.
    const { target, needs } = advanceOf(type);
    return (
      <Bench
        exhibits={
          <>
            <Exhibit name="current" type={lookOf(piece)} level={equip.level} flourish={this.flourish} />
            <Becomes />
            <Exhibit name="next" type={target} level={equip.level} />
          </>
        }
        terms={<AdvanceTerms type={type} />}
        buttons={
          <Button
            name="btn_advance"
            onClick={() => tryAdvance(piece, () => this.hasLeft(equip) || this.flourish.play())}
          >
            进 阶
          </Button>
        }
      >
        <BonusSection lines={comparedLines(equip, target ?? equip)} />
        <Section title="所需材料">
          <Needs name="jinjieList" needs={needs} />
        </Section>
      </Bench>
    );
  }
}
