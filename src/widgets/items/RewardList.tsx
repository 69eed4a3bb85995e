import type { ComponentChildren } from 'preact';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { type FlexProps, Label, Row, Scroll } from '@/ui';
import { ItemCell } from './ItemCell';

interface RewardListProps extends Omit<FlexProps, 'children'> {
  lines: readonly RewardLine[];
  /** The side of a cell. */
  size?: number;
  /** Writes each thing's name under it. */
  named?: boolean;
  /** Keeps the cells on one line that scrolls sideways; otherwise they wrap. */
  scroll?: boolean;
  /** Shown when there are no lines. */
  empty?: ComponentChildren;
}

/** The lines of a reward side by side, each with its count and its detail bubble. */
export function RewardList({ lines, size = 104, named, scroll, empty = '暂无奖励', ...layout }: RewardListProps) {
  const cells = lines.map((line, index) => <ItemCell key={index} line={line} size={size} named={named} />);
  const content = cells.length > 0 ? cells : <Label tone="dim">{empty}</Label>;
  const line = { gap: 18, align: 'start', ...layout } as const;
  return scroll ? (
    <Scroll horizontal padding={6} {...line}>
      {content}
    </Scroll>
  ) : (
    <Row wrap {...line}>
      {content}
    </Row>
  );
}
