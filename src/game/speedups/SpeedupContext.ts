import type { Tech } from '@/game/tech/Tech';
import type { BuildingBean, ProduceBean } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';

export const SpeedupModel = { BUILDING: 0, TECH: 1, TROOP: 2 } as const;

/** What is being sped up, as it stood when the dialog opened. */
export type SpeedupQueue =
  | { readonly type: typeof SpeedupModel.BUILDING; readonly building: BuildingBean }
  | { readonly type: typeof SpeedupModel.TECH; readonly tech: Tech }
  | { readonly type: typeof SpeedupModel.TROOP; readonly produce: ProduceBean };

/** What the speed-up dialog works against. Durations are seconds, with their fraction. */
export interface SpeedupContext {
  readonly queue: SpeedupQueue;
  /** The kinds of item that shorten this queue. */
  readonly items: readonly ItemType[];
  readonly allFinishTime: number;
  /** What is left by the server's latest word; 0 once the queue has ended. */
  getRestTime(): number;
  /** 0 where it is free to finish. */
  getGoldCost(seconds: number): number;
  use(item: ItemType, refused: () => void): void;
  finishWithGold(): void;
  cancel(): void;
}
