/*
 * Draws the chests of the sign-in calendar along a progress bar. It keeps no state: the caller
 * gives the chests and the day count and decides what a tap does.
 */
import { type SignBaoBean, signinStatus } from '@/protocol';
import { texts } from '@/rules/text';
import { classes, Label, Picture, Pressable, ProgressBar } from '@/ui';
import { chestBarFraction } from './calendar';
import css from './sign-in.module.css';

const t = texts('ui_signin');

interface ChestBarProps {
  chests: readonly SignBaoBean[];
  signed: number;
  onClaim: (chest: SignBaoBean) => void;
}

/** The month's signed days as a road, with a chest at each milestone. */
export function ChestBar({ chests, signed, onClaim }: ChestBarProps) {
  // The days each chest asks for, in the order of the chests, for the bar's fraction.
  const needed = chests.map(({ index }) => index);
  return (
    <div class={css.road}>
      <ProgressBar name="bar_bao" label="累计签到" tone="gold" value={chestBarFraction(needed, signed)} max={1} />
      {chests.map((chest, place) => {
        // Any status but no counts as claimed.
        const claimed = chest.isget !== signinStatus.no;
        const ready = !claimed && signed >= chest.index;
        // Chests stand at equal distances whatever days they ask for: of four, the first is at 25%
        // and the last at 100%. One that isn't ready can still be tapped, and onClaim deals with
        // it.
        return (
          <Pressable
            key={chest.id}
            name={`bao${place}`}
            class={css.chest}
            style={{ left: `${(100 * (place + 1)) / chests.length}%` }}
            disabled={claimed}
            onClick={() => onClaim(chest)}
          >
            <Picture
              path={`activities/chest${claimed ? '-open' : ''}`}
              size={108}
              class={classes(ready && css.shaking)}
            />
            <Label tone={ready ? 'green' : 'gold'} size="small" bold outlined>
              {t('DailySignIn.累计次数', { num: chest.index })}
            </Label>
          </Pressable>
        );
      })}
    </div>
  );
}
