import { signal } from '@preact/signals';
import type { RichContent } from '@/rules/text';
import { BaseDialog, Button, Plate, RichText, Window } from '@/ui';

interface PersuasionCost {
  readonly txt: RichContent;
  /** Pays in copper, or in the only way there is. */
  readonly fun1: () => void;
  /** Pays in gold; absent where gold is not taken. */
  readonly fun2?: () => void;
}

/** Names the cost of a persuasion, and asks how it is to be paid. */
export class HeroMoneyDialog extends BaseDialog<PersuasionCost> {
  private readonly cost = signal<PersuasionCost | undefined>(undefined);

  override open(cost: PersuasionCost) {
    this.cost.value = cost;
  }

  override render() {
    if (!this.cost.value) return null;
    const { txt, fun1, fun2 } = this.cost.value;
    const footer = (
      <>
        <Button name="btn_use_copper" icon={fun2 && 'copper'} onClick={() => this.pay(fun1)}>
          {fun2 ? '使用铜钱' : '立刻劝降'}
        </Button>
        {fun2 && (
          <Button name="btn_use_gold" kind="lacquer" icon="gold" onClick={() => this.pay(fun2)}>
            使用黄金
          </Button>
        )}
      </>
    );
    return (
      <Window title="提示" size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate height={200} justify="center">
          <RichText text={txt} align="center" />
        </Plate>
      </Window>
    );
  }

  private pay(action: () => void) {
    action();
    this.onClose();
  }
}
