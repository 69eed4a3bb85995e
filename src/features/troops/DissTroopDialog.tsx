/*
 * Lets the player choose how many wounded and how many idle troops of one kind to dismiss, then
 * sends one order for each group. GROUPS describes the two groups, and `chosen` holds a signal for
 * each, shared by the pickers, the update listener and the sending. Opening fills the signals from
 * FieldManager, and later updates can only lower the wounded one. The replies are gathered into a
 * single message after the dialog has closed.
 */
import { type Signal, signal } from '@preact/signals';
import { FieldData } from '@/game/state/FieldData';
import { type Question, request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { type CommonResponse, NetConst } from '@/protocol';
import { colored, markup, texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  ask,
  BaseDialog,
  Button,
  Column,
  CountPicker,
  Label,
  Plate,
  RichText,
  Row,
  Slot,
  Spacer,
  Tag,
  toastRefusal,
  Window,
} from '@/ui';
import { idleOf, woundedOf } from './HeroInjureView';

const t = texts('ui-hero');

/**
 * The keys double as the Group type, so a new entry here also needs its signal in `chosen` and its
 * own call to `renderGroup`.
 */
const GROUPS = {
  wounded: { name: 'sileder1', label: '伤兵', tone: 'red', color: '#eb0e0e', countOf: woundedOf },
  idle: { name: 'sileder2', label: '闲兵', tone: 'green', color: '#18eb0e', countOf: idleOf },
} as const;

type Group = keyof typeof GROUPS;

/** Dismisses wounded and idle troops of one kind. */
export class DissTroopDialog extends BaseDialog<{ troopId: number }> {
  private readonly troopId = signal(0);
  private readonly chosen: Record<Group, Signal<number>> = { wounded: signal(0), idle: signal(0) };

  override init() {
    // Some heal while the player chooses.
    this.on(NetConst.InjureTroopsUpdate, () => {
      // Lowers the choice but never raises it: 3 chosen with 1 left becomes 1, while 2 chosen with
      // 5 left stays 2. The count is read from FieldManager, which must have taken in the update
      // before this runs.
      const { wounded } = this.chosen;
      wounded.value = Math.min(wounded.value, woundedOf(this.troopId.value));
    });
  }

  override open({ troopId }: { troopId: number }) {
    this.troopId.value = troopId;
    // Everybody is chosen at first, so confirming without touching the pickers dismisses the whole
    // kind.
    this.chosen.wounded.value = woundedOf(troopId);
    this.chosen.idle.value = idleOf(troopId);
  }

  override render() {
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          取 消
        </Button>
        <Button name="btn_dissTroop" onClick={() => this.dismissTroops()}>
          遣 散
        </Button>
      </>
    );
    return (
      <Window title="遣散" size="small" width={1040} onClose={() => this.onClose()} footer={footer}>
        {this.renderGroup('wounded')}
        {this.renderGroup('idle')}
      </Window>
    );
  }

  private renderGroup(group: Group) {
    const { name, label, tone, color, countOf } = GROUPS[group];
    const troopId = this.troopId.value;
    const total = countOf(troopId);
    // The signal itself goes to the picker, which writes the choice straight into it; the text
    // beside it reads the same signal.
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

  /** Both orders go out, even for nobody. What they come to is told once, and counts only those who really left. */
  private dismissTroops() {
    const fiefId = FieldData.instance.lastId.value;
    const troopId = this.troopId.value;
    // Copied before the dialog closes, so each reply is matched with the number really ordered.
    const [wounded, idle] = [this.chosen.wounded.value, this.chosen.idle.value];
    const troop = BarracksInfo.instance.getTroopName(troopId);
    // These two belong to one press of the button, so a later dismissal starts its own tally.
    let replies = 0;
    let count = 0;
    // Must be called exactly once per order, accepted or refused, in either order of arrival. With
    // 3 wounded refused and 5 idle accepted it adds 0 and 5 and tells of 5; with both refused the
    // sum is 0 and nothing is told.
    const tell = (left: number) => {
      count += left;
      if (++replies === 2 && count > 0) this.showMsg(t('hero_idle_dialog.遣散成功', { troop, count }));
    };
    const send = (order: Question<CommonResponse>, ordered: number) =>
      ask(
        order,
        () => tell(ordered),
        (reply) => {
          // An order for nobody may be refused too, and the player who chose 0 need not hear of
          // it.
          if (ordered > 0) toastRefusal(reply);
          tell(0);
        },
      );
    send(request.troop_dismissInjureTroops(fiefId, troopId, wounded), wounded);
    send(request.troop_dismissTroops(fiefId, troopId, idle), idle);
    this.onClose();
  }
}
