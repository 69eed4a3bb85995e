/*
 * Draws one day of the sign-in calendar from its props: the date, the first award and the state. A
 * signed day gets a greyed award and a seal; an unsigned one gets a marker if it is today or can
 * be made up, today's taking precedence. The month comes from the device clock, the day number
 * from the bean's `id`.
 */
import { AwardManager } from '@/game/rewards/AwardManager';
import { describeLine } from '@/game/rewards/describeLine';
import type { SignDayBean } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { Column, classes, Label, Picture } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { isSigned } from './calendar';
import css from './sign-in.module.css';

const t = texts('ui_signin');

interface DayCardProps {
  day: SignDayBean;
  isToday: boolean;
  canMakeUp: boolean;
  /** Its seal is coming down. */
  stamping: boolean;
}

export function DayCard({ day, isToday, canMakeUp, stamping }: DayCardProps) {
  const signed = isSigned(day);
  const [line] = AwardManager.getAwardOfSignDayBean(day);
  const amount = line ? describeLine(line).count : 0;
  // A lone piece, or a day without an award, gives `false`, which draws no badge; 2 or more draw
  // one.
  const count = amount > 1 && (
    <Label class={css.count} size="small" color={signed ? '#FFFFFF' : '#18EB0E'}>
      {StringUtil.getNum(amount)}
    </Label>
  );
  return (
    <Column align="center" gap={6} class={classes(css.day, signed ? css.signed : isToday && css.today)}>
      <span>{t('DailySignIn.日期', { month: new Date().getMonth() + 1, day: day.id })}</span>
      {line && <ItemCell line={line} plain size={100} grey={signed} count={count} />}
      {signed && <Picture path="activities/signed" alt="已签" class={classes(css.seal, stamping && css.stamping)} />}
      {!signed && (isToday || canMakeUp) && <span class={css.marker}>{isToday ? '今 日' : '补 签'}</span>}
    </Column>
  );
}
