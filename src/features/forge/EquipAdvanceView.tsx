/*
 * Shows the worn piece beside its next form, with description, bonuses and materials, and starts
 * the advance. `advanceOf` supplies the target and the needs, and much of the bench depends on
 * whether there is a target. From here the player can also replace the piece or move on to the
 * strengthening panel.
 */
import { Player } from '@/game/player/Player';
import { OpenFunctionId } from '@/protocol';
import { Button, PanelConst } from '@/ui';
import { Needs } from '@/widgets/items/Needs';
import { AdvanceTerms } from './AdvanceTerms';
import { advanceOf, tryAdvance } from './advancing';
import { Bench, Section } from './Bench';
import { Flourish } from './Flourish';
import { Becomes, Exhibit } from './Hearth';
import type { Piece } from './pieces';
import { TroopBonuses } from './TroopBonuses';
import { WornPieceView } from './WornPieceView';
import { levelText } from './wording';

/** Advances the piece that a hero wears. */
export class EquipAdvanceView extends WornPieceView {
  protected readonly title = '装备进阶';
  private readonly flourish = new Flourish(this.scope, 'advance');

  protected override renderBench(piece: Piece) {
    const { equip, type } = piece;
    const { target, needs } = advanceOf(type);
    // One text serves both exhibits, since an advance keeps the level: a piece at 5 is still at 5
    // afterwards.
    const level = levelText(equip.level);
    // With no target, the right frame is empty and says the top grade is reached, the button turns
    // grey, and the bonuses compare the piece with itself. An empty list of needs drops the
    // materials section.
    return (
      <Bench
        exhibits={
          <>
            <Exhibit name="current" type={type} note={level} flourish={this.flourish} />
            <Becomes />
            <Exhibit name={target ? 'next' : 'txt_no_right'} type={target} note={target ? level : '已达最高阶'} />
          </>
        }
        terms={<AdvanceTerms type={type} />}
        buttons={
          <>
            {this.renderReplaceButton()}
            <Button name="btn_strength" kind="lacquer" onClick={() => this.goToStrengthen()}>
              强 化
            </Button>
            <Button name="btn_advance" grey={!target} onClick={() => tryAdvance(piece, () => this.flourish.play())}>
              进 阶
            </Button>
          </>
        }
      >
        {this.renderDescription(piece)}
        <TroopBonuses before={equip} after={target ?? equip} />
        {needs.length > 0 && (
          <Section title="所需材料">
            <Needs needs={needs} />
          </Section>
        )}
      </Bench>
    );
  }

  /**
   * Nothing is handed over while strengthening is not open to the player.
   */
  private goToStrengthen() {
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.equip_streng)) return;
    this.handOver(PanelConst.EquipStrengthenDetailView);
  }
}
