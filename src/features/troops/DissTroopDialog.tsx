import { type Signal, signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { colored, markup } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BaseDialog, Button, Column, CountPicker, Label, Plate, RichText, Row, Slot, Spacer, Tag, Window } from '@/ui';

interface Dismissal {
  readonly troopId: number;
  /** Hears how many are being dismissed in all, and how many of those are wounded. */
  readonly fun: (count: number, wounded: number) => void;
}

const GROUPS = {
  wounded: { name: 'sileder1', label: '伤兵', tone: 'red', color: '#eb0e0e' },
  idle: { name: 'sileder2', label: '闲兵', tone: 'green', color: '#18eb0e' },
} as const;

type Group = keyof typeof GROUPS;

/** Dismisses wounded and idle troops of one kind. Its opener hears the replies. */
export class DissTroopDialog extends BaseDialog<Dismissal> {
  private readonly order = signal<(Dismissal & Record<Group, number>) | undefined>(undefined);
  private readonly chosen: Record<Group, Signal<number>> = { wounded: signal(0), idle: signal(0) };

  override open(dismissal: Dismissal) {
    const wounded = FieldManager.instance.getInjureTroopById(dismissal.troopId);
    const idle = FieldManager.instance.getPlayerTroopById(dismissal.troopId);
    this.order.value = { ...dismissal, wounded, idle };
    this.chosen.wounded.value = wounded;
    this.chosen.idle.value = idle;
  }

  override render() {
    const order = this.order.value;
    if (!order) return null;
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取 消
        </Button>
        <Button name="btn_dissTroop" onClick={() => this.dismissTroops(order)}>
          遣 散
        </Button>
      </>
    );
    return (
      <Window title="遣散" size="small" width={1040} onClose={() => this.onClose()} footer={footer}>
        {this.renderGroup('wounded', order.troopId, order.wounded)}
        {this.renderGroup('idle', order.troopId, order.idle)}
      </Window>
    );
  }

  private renderGroup(group: Group, troopId: number, total: number) {
    const { name, label, tone, color } = GROUPS[group];
    const chosen = this.chosen[group];
    return (
      <Plate row gap={28}>
        <Slot picture={AssetConst.getTroopIdUrl(troopId)} size={140} />
        <Column grow>
          <Row>
            <Tag tone={tone}>{label}</Tag>
            <Label bold>{BarracksInfo.instance.getTroopName(troopId)}</Label>
            <Spacer />
            <RichText text={markup`${colored(color, chosen.value)}/${total}`} />
          </Row>
          <CountPicker name={name} label={label} value={chosen} max={total} />
        </Column>
      </Plate>
    );
  }

  private dismissTroops({ troopId, fun }: Dismissal) {
    const fiefId = FieldData.instance.lastId.value;
    const [wounded, idle] = [this.chosen.wounded.value, this.chosen.idle.value];
    request.troop_dismissInjureTroops(fiefId, troopId, wounded);
    request.troop_dismissTroops(fiefId, troopId, idle);
    fun(wounded + idle, wounded);
    this.showLoading();
    this.onClose();
  }
}
