/*
 * Edits two switches of a legion and saves them together. `open` copies the server's flags into
 * boolean signals, the toggles work on these signals, and `save` turns them back into flags after
 * a confirmation. The bean itself isn't written, so closing the dialog drops unsaved changes.
 */
import { type Signal, signal } from '@preact/signals';
import { request } from '@/net';
import type { LegionBean } from '@/protocol';
import { texts } from '@/rules/text';
import { askQuietly, BaseDialog, Button, Glyph, Heading, Label, Plate, Toggle, Window } from '@/ui';

const t = texts('ui_legion');

/**
 * The flags run against habit: 0 allows and 1 forbids. Compare with these names, as a plain truth
 * test would turn the meaning round.
 */
const ON = 0;
const OFF = 1;
const settingOf = ({ value }: Signal<boolean>) => (value ? ON : OFF);

interface RightProps {
  name: string;
  icon: string;
  label: string;
  value: Signal<boolean>;
}

/**
 * Hands the signal itself to the toggle, so the switch and the two labels beside it share one
 * value. The label of the side in force is plain, the other dim.
 */
function Right({ name, icon, label, value }: RightProps) {
  return (
    <Plate row align="center">
      <Glyph icon={icon} size={56} tone="gold" />
      <Label grow>{label}</Label>
      <Label tone={value.value ? 'dim' : 'plain'}>关</Label>
      <Toggle name={name} kind="switch" label={label} value={value} />
      <Label tone={value.value ? 'plain' : 'dim'}>开</Label>
    </Plate>
  );
}

/** An official sets whether a legion may take in applicants, and whether it may attack cities. */
export class LegionPermissionDialog extends BaseDialog<LegionBean> {
  private readonly legion = signal<LegionBean | undefined>(undefined);
  private readonly mayRecruit = signal(true);
  private readonly mayAttack = signal(true);

  override open(legion: LegionBean) {
    this.legion.value = legion;
    // Any flag other than 0 shows as off, and is sent back as 1 if the player saves it so.
    this.mayRecruit.value = legion.isJoin === ON;
    this.mayAttack.value = legion.isAtk === ON;
  }

  override render() {
    const legion = this.legion.value;
    if (!legion) return null;
    const footer = (
      <Button name="btn_Save" onClick={() => this.save(legion)}>
        保 存
      </Button>
    );
    return (
      <Window title="军团权限" size="small" footer={footer} onClose={() => this.onClose()}>
        <Heading center>{legion.name}</Heading>
        <Right name="btn_join_legion" icon="friends" label="玩家申请加入军团" value={this.mayRecruit} />
        <Right name="btn_attack_city" icon="ram" label="允许军团成员攻城" value={this.mayAttack} />
      </Window>
    );
  }

  private save({ id }: LegionBean) {
    // Taken before the question is put, so what is sent is what the switches showed when the
    // player pressed save.
    const [isJoin, isAtk] = [settingOf(this.mayRecruit), settingOf(this.mayAttack)];
    // Closing hangs on the request's callback; until that runs the dialog stays open with its
    // settings.
    this.confirm(t('legion_permission.军团权限修改'), () =>
      askQuietly(request.nation_setLegionAuthority(id, isJoin, isAtk), () => this.onClose()),
    );
  }
}
