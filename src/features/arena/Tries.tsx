/*
 * Turns three numbers of the arena page into a status row. The caption, the figure, its colour and
 * the speed-up button all depend on one value, the seconds left until cdTime, while the button
 * that adds tries is there in both states.
 */
import { secondsUntil } from '@/game/TimeManager';
import type { AthleticsPageResponse } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { Button, Column, everySecond, IconButton, Label, Row } from '@/ui';

const t = texts('ui-arena');

interface TriesProps {
  page: AthleticsPageResponse;
  onSpeedUp(): void;
  onAdd(): void;
}

/** The wait for the next challenge while there is one, and else the challenges left today. */
export function Tries({ page: { cdTime, currTimes, maxTimes }, onSpeedUp, onAdd }: TriesProps) {
  // Nothing in the props changes as time passes, so without a regular render the countdown would
  // stand still and the row would not switch over when the wait ends.
  everySecond();
  // At 0 the tries take over: with 3 of 20 used, the figure reads 17/20.
  const wait = secondsUntil(cdTime);
  return (
    <Row gap={12}>
      <Column grow gap={0}>
        <Label name="txt_num_title" size="small" tone="dim">
          {t(wait > 0 ? '下次挑战时间' : '今日挑战次数')}
        </Label>
        <Label name="txt_num" size="huge" bold tone={wait > 0 ? 'red' : undefined}>
          {wait > 0 ? (
            StringUtil.getShortTime(wait)
          ) : (
            <>
              {maxTimes - currTimes}
              <Label tone="blue">/{maxTimes}</Label>
            </>
          )}
        </Label>
      </Column>
      {wait > 0 && (
        <Button name="btn_speedUp" size="small" onClick={onSpeedUp}>
          加 速
        </Button>
      )}
      <IconButton name="btn_addTimes" label="增加挑战次数" icon="plus" kind="lacquer" size={68} onClick={onAdd} />
    </Row>
  );
}
