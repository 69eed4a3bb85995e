/*
 * Breaks a piece down into materials after the player confirms, and also handles the reply to a
 * breakdown of all. Pieces worn by a hero are kept out by `accepts`. On the bench `salvageOf`
 * turns the piece's `depart` into the materials shown, and `decomposeQuestion` words the question
 * from the same value. Removal and rewards both wait for the reply.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { NetConst, type PlayerEquipBean } from '@/protocol';
import { ask, Button, Column, Label, Row } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Bench, BonusSection, Section } from './Bench';
import { bonusLines } from './bonuses';
import { Exhibit } from './Hearth';
import { PiecePage } from './PiecePage';
import { lookOf, type Piece } from './pieces';
import { decomposeQuestion, salvageOf } from './salvage';
import { NO_EQUIPMENT, t } from './wording';

/** The smithy's page that breaks an unworn piece down. */
export class EquipDecomposeListView extends PiecePage {
  override init() {
    this.follow(NetConst.Equip_departAll_Reader, (reply) => {
      // The reply serves for the rewards; the pieces removed are those the page lists when it
      // arrives.
      EquipManager.instance.removePlayerEquipByMore(this.pieces.value.map(({ equip }) => equip));
      showRewards(reply);
    });
  }

  protected override accepts({ equip }: Piece) {
    // A `heroId` of 0 or below counts as unworn.
    return equip.heroId <= 0;
  }

  /**
   * The button stays even with no piece: it is grey, and a press that reaches `decompose` gives a
   * message.
   */
  protected override renderIdleBench() {
    const exhibit = <Exhibit name="no" type={undefined} note={NO_EQUIPMENT} />;
    return <Bench exhibits={exhibit} buttons={this.renderButton(undefined)} />;
  }

  protected override renderBench(piece: Piece) {
    const { equip } = piece;
    return (
      <Bench
        exhibits={<Exhibit type={lookOf(piece)} level={equip.level} />}
        terms={<Label tone="dim">分解后装备将会消失</Label>}
        buttons={this.renderButton(equip)}
      >
        <BonusSection lines={bonusLines(equip)} />
        <Section title="获得材料" grow={1.4}>
          <Row gap={32}>
            {salvageOf(equip.depart).map(({ info, amount }) => (
              <Column key={info.name} align="center" gap={0}>
                <ItemCell info={info} size={100} named />
                <Label tone="gold">{amount}</Label>
              </Column>
            ))}
          </Row>
        </Section>
      </Bench>
    );
  }

  private renderButton(equip: PlayerEquipBean | undefined) {
    return (
      <Button name="btn_decompose" grey={!equip} onClick={() => this.decompose(equip)}>
        分 解
      </Button>
    );
  }

  private decompose(equip: PlayerEquipBean | undefined) {
    if (!equip) return this.showMsg(t('ui_equip.无装备分解'));
    // Question, request, removal and rewards follow in that order, so a declined question leaves
    // the piece in place.
    this.confirm(decomposeQuestion(equip.depart), () =>
      ask(request.equip_depart(equip.id), (reply) => {
        EquipManager.instance.removePlayerEquip(equip);
        showRewards(reply);
      }),
    );
  }
}
