/*
 * Lets the player pick how many wounded of one kind to heal, and shows the price in gold as he
 * does so. `open` stores the request and sets the starting count; the picker then writes to the
 * same signal that the price is computed from. Nothing is sent from here directly, since
 * confirming only calls the `fix` that the opener supplied.
 */
import { signal } from '@preact/signals';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { playerRecord } from '@/game/state/playerRecord';
import { AssetConst } from '@/platform/AssetConst';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { cureGold } from '@/rules/troops/curing';
import { BaseDialog, Button, Column, CountPicker, Fact, Plate, Row, Slot, Window } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';

interface PartialCure {
  readonly troopId: number;
  /** How many of them lie wounded. */
  readonly val: number;
  /** The minutes that one of them takes to heal. */
  readonly time: number;
  /** Sends the cure of so many. */
  readonly fix: (count: number) => void;
}

/** Cures some of one kind of troop for gold. */
export class InjureTroopDialog extends BaseDialog<PartialCure> {
  private readonly cure = signal<PartialCure | undefined>(undefined);
  private readonly count = signal(0);

  override open(cure: PartialCure) {
    this.cure.value = cure;
    // All of the wounded are chosen at first: a `val` of 30 starts at 30. The floor of 1 agrees
    // with the picker's minimum.
    this.count.value = Math.max(cure.val, 1);
  }

  override render() {
    // Nothing can be drawn until `open` has stored a request.
    if (!this.cure.value) return null;
    const { troopId, val, time, fix } = this.cure.value;
    // Reading the signal here redraws the dialog at each change, which renews both the price and
    // the count held by `accept`. The minutes are rounded up after multiplying: 0.5 minutes for 3
    // troops is 1.5 and is priced as 2, whereas rounding per troop would give 3.
    const count = this.count.value;
    const accept = () => {
      fix(count);
      this.onClose();
    };
    const footer = (
      <Button name="btn_sure" onClick={accept}>
        确认
      </Button>
    );
    return (
      <Window title="治疗" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate gap={28} padding={32}>
          <Row gap={36}>
            <Slot
              picture={AssetConst.getTroopIdUrl(troopId)}
              caption={BarracksInfo.instance.getTroopName(troopId)}
              size={140}
            />
            <Column>
              <Fact name="txt_num" label="治疗数量：" tone="green">
                {count}
              </Fact>
              <Row gap={8}>
                <Fact name="txt_gold" label="消耗黄金：" tone="gold">
                  {cureGold(troopId, count, playerRecord.value.level, Math.ceil(time * count))}
                </Fact>
                <ResourceIcon id={ResourceKeys.gold} />
              </Row>
            </Column>
          </Row>
          <CountPicker name="count" value={this.count} min={1} max={val} />
        </Plate>
      </Window>
    );
  }
}
