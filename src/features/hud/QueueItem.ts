import type { queueType } from '@/protocol';
import type { ButtonKind } from '@/ui';

export interface IdleItem {
  readonly type: queueType;
  onTap(): void;
}

export interface BusyItem extends IdleItem {
  readonly name1: string;
  /** Shown by turns with the first name. */
  readonly name2?: string;
  /** The end, on the server's clock. */
  readonly time: number;
  /** The whole duration, in seconds. */
  readonly allTime: number;
  /** Shown in place of a countdown, by turns. */
  readonly siege?: readonly [city: string, deed: string];
  /** Without an action it is disabled. */
  readonly button: { readonly label: string; readonly kind: ButtonKind; readonly onClick?: () => void };
}

/** One row of the queue list. */
export type QueueItem = IdleItem | BusyItem;
