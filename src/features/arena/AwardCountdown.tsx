import { secondsUntil } from '@/game/TimeManager';
import { StringUtil, texts } from '@/rules/text';
import { everySecond, RichText } from '@/ui';

const t = texts('ui-arena');

export function AwardCountdown({ awardTime }: { awardTime: number }) {
  everySecond();
  const time = StringUtil.getTime(secondsUntil(awardTime));
  return <RichText name="txt_bonus_time" align="center" text={t.rich('奖励领取时间', { time })} />;
}
