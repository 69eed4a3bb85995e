import { signal } from '@preact/signals';
import { AssetConst } from '@/platform/AssetConst';
import { Picture, ProgressBar, Row } from '@/ui';

/** What a side has left of one kind of troop. The replay's present layout has no panel of these. */
export class SoldierBar {
  readonly num = signal(0);
  readonly max = signal(0);

  constructor(
    readonly troopId: number,
    count: number,
  ) {
    this.addMax(count);
  }

  addMax(count: number): void {
    this.max.value += count;
    this.num.value += count;
  }

  deadNum(count: number): void {
    this.num.value -= count;
  }

  reSet(): void {
    this.num.value = this.max.value;
  }

  render() {
    const num = this.num.value;
    return (
      <Row gap={8}>
        <Picture src={AssetConst.getTroopIdUrl2(this.troopId)} size={40} />
        <ProgressBar width={250} value={num} max={this.max.value} caption={num} label="兵力" />
      </Row>
    );
  }
}
