/*
 * Raises the level of a piece from the smithy's list, by one attempt or ten, and shows what it
 * costs. The currency stands beside the buttons, the stones in a section of their own. Both
 * buttons ask `mayStrengthen` with the number of attempts before any request. After the reply
 * `hasLeft` is consulted first, and the flourish plays only if it returns false.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import { describeNeed, isMet, type Need } from '@/game/items/needs';
import { request } from '@/net';
import type { PlayerEquipBean } from '@/protocol';
import { StringUtil, TextUtils } from '@/rules/text';
import { ask, Button, Label, RichText } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { Bench, BonusSection, CurrencyLine, Section } from './Bench';
import { gainLines } from './bonuses';
import { Flourish } from './Flourish';
import { Exhibit } from './Hearth';
import { PiecePage } from './PiecePage';
import { lookOf, type Piece } from './pieces';
import { mayStrengthen, strengthCosts } from './strengthening';
import { t } from './wording';

function StoneSection({ stones }: { stones: Need }) {
  // The colour placeholder is green when the need is met and red when not; the needed amount comes
  // from `stones.count`, the other from `info.num`.
  const info = describeNeed(stones);
  // The text leaves it to a placeholder to open its last colour, so it is filled first and interpreted after.
  const amounts = t('ui_strength.需要', {
    'need.num': `${StringUtil.getNum(stones.count)}　`,
    color: `[颜色开始${isMet(stones) ? '#18EB0E' : '#eb0e0e'}结束]`,
    'max.num': StringUtil.getNum(info.num),
  });
  return (
    <Section title="所需材料">
      <ItemCell info={info} size={100} />
      <Label size="small">{t('ui_strength.材料', { name: info.name })}</Label>
      <RichText text={TextUtils.interpret(amounts)} />
    </Section>
  );
}

/** How many of ten attempts succeeded is told by the piece's new level, which may come right after the reply. */
const NEWS_MS = 200;

/** The smithy's page that raises a piece's level, by one attempt or by ten. */
export class EquipStrengthenListView extends PiecePage {
  protected override readonly flourish = new Flourish(this.scope, 'strengthen');

  protected override renderBench(piece: Piece) {
    const { equip } = piece;
    // Currency comes first and stones second, an order this destructuring relies on.
    const [currency, stones] = strengthCosts(equip);
    return (
      <Bench
        exhibits={<Exhibit type={lookOf(piece)} level={equip.level} flourish={this.flourish} />}
        terms={<CurrencyLine need={currency} />}
        buttons={
          <>
            <Button name="btn_strengthTen" kind="lacquer" onClick={() => this.strengthenTenTimes(equip)}>
              强化十次
            </Button>
            <Button name="btn_strength" onClick={() => this.strengthen(equip)}>
              强 化
            </Button>
          </>
        }
      >
        <BonusSection lines={gainLines(equip)} mark="up" />
        <StoneSection stones={stones} />
      </Bench>
    );
  }

  private strengthen(equip: PlayerEquipBean) {
    if (mayStrengthen(equip, 1))
      ask(request.equip_upgrade(equip.id), () => this.hasLeft(equip) || this.flourish.play());
  }

  private strengthenTenTimes(equip: PlayerEquipBean) {
    if (!mayStrengthen(equip, 10)) return;
    ask(request.equip_upgradeTenTimes(equip.id), () =>
      this.scope.after(NEWS_MS, () => {
        // The gain is the new level minus the old: from 7 to 11 the flourish repeats 4 times.
        // `equip` must therefore still hold the level from before the attempts. If the manager no
        // longer has the piece, the fallback gives a difference of 0 and no play.
        const { level } = EquipManager.instance.getPlayerEquip(equip.id) ?? equip;
        if (!this.hasLeft(equip)) this.flourish.repeat(level - equip.level);
      }),
    );
  }
}
