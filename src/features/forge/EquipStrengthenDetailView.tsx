/*
 * Shows a worn piece before and after one more level, with the costs, and sends the request to
 * strengthen it. The coming bonuses are worked out here by `atNextLevel`, while costs and
 * permission come from `strengthCosts` and `mayStrengthen`. The flourish plays when the reply
 * arrives.
 */
import { reportGold } from '@/game/items/costs';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { request } from '@/net';
import type { PlayerEquipBean } from '@/protocol';
import { ask, Button, PanelConst } from '@/ui';
import { Needs } from '@/widgets/items/Needs';
import { requireAdvanceRule } from './advancing';
import { Bench, Section } from './Bench';
import { Flourish } from './Flourish';
import { Becomes, Exhibit } from './Hearth';
import { lookOf, type Piece } from './pieces';
import { mayStrengthen, strengthCosts } from './strengthening';
import { TroopBonuses } from './TroopBonuses';
import { WornPieceView } from './WornPieceView';
import { levelText } from './wording';

/**
 * Each bonus grows by its own step per level: 50 attack with a step of 5 becomes 55.
 */
const atNextLevel = (equip: PlayerEquipBean) => ({
  attackAdd: equip.attackAdd + equip.attackStren,
  defendAdd: equip.defendAdd + equip.defendStren,
  hpAdd: equip.hpAdd + equip.hpStren,
});

/** Strengthens the piece that a hero wears. */
export class EquipStrengthenDetailView extends WornPieceView {
  protected readonly title = '装备强化';
  private readonly flourish = new Flourish(this.scope, 'strengthen');

  protected override renderBench(piece: Piece) {
    const { equip } = piece;
    // Both exhibits use the same `lookOf`, because one more level changes the number and not the
    // picture: 4 stands beside 5.
    return (
      <Bench
        exhibits={
          <>
            <Exhibit name="current" type={lookOf(piece)} note={levelText(equip.level)} flourish={this.flourish} />
            <Becomes />
            <Exhibit name="next" type={lookOf(piece)} note={levelText(equip.level + 1)} />
          </>
        }
        buttons={
          <>
            {this.renderReplaceButton()}
            <Button name="btn_advance" kind="lacquer" onClick={() => this.goToAdvance(piece)}>
              进 阶
            </Button>
            <Button name="btn_strength" onClick={() => this.strengthen(equip)}>
              强 化
            </Button>
          </>
        }
      >
        {this.renderDescription(piece)}
        <TroopBonuses before={equip} after={atNextLevel(equip)} />
        <Section title="所需材料">
          <Needs needs={strengthCosts(equip)} />
        </Section>
      </Bench>
    );
  }

  private strengthen(equip: PlayerEquipBean) {
    if (!mayStrengthen(equip, 1)) return;
    // The first cost is the currency; it alone is reported, and only if it is gold. The report is
    // made before the request is sent, not on its reply.
    const [{ id, count }] = strengthCosts(equip);
    if (id === ResourceKeys.gold) reportGold('强化装备', count);
    ask(request.equip_upgrade(equip.id), () => this.flourish.play());
  }

  /**
   * The panel changes only if `requireAdvanceRule` accepts the piece.
   */
  private goToAdvance(piece: Piece) {
    if (requireAdvanceRule(piece)) this.handOver(PanelConst.EquipAdvanceView);
  }
}
