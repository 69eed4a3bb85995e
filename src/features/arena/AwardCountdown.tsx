import { useEffect } from 'preact/hooks';
import { secondsUntil } from '@/game/TimeManager';
import { StringUtil, texts } from '@/rules/text';
import { MINUTE_SECONDS } from '@/rules/time';
import { everySecond, RichText } from '@/ui';

const t = texts('ui-arena');

interface AwardCountdownProps {
  awardTime: number;
  /** Called at the time of payout, and each minute after it: the server may be late to name the next. */
  onEnd?: () => void;
}

export function AwardCountdown({ awardTime, onEnd }: AwardCountdownProps) {
  everySecond();
  const left = secondsUntil(awardTime);
  const minutesOver = Math.max(Math.floor(-left / MINUTE_SECONDS), -1);
  useEffect(() => {
    if (minutesOver >= 0) onEnd?.();
  }, [minutesOver]);
  const time = StringUtil.getTime(left);
  return <RichText name="txt_bonus_time" align="center" text={t.rich('奖励领取时间', { time })} />;
}
