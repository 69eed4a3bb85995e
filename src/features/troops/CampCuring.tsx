/*
 * Shows how the curing of one kind of wounded troop is getting on, and offers to cure some of that
 * kind through a count dialog or all the wounded at once. The server's entry supplies the prices,
 * the minutes and the end of the running step, while `cureClock` supplies the present time and the
 * shortening. Once a cure ordered from the dialog has succeeded, the list of wounded is asked for
 * again.
 */
import { reportGold } from '@/game/items/costs';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { askForWounded, cureAll, cureClock } from '@/game/troops/hospital';
import { request } from '@/net';
import type { InjurePlayerTroop } from '@/protocol';
import { quotient } from '@/rules/numbers';
import { SECOND_MS } from '@/rules/time';
import { cureGold } from '@/rules/troops/curing';
import { ask, Button, DialogConst, everySecond, openDialog } from '@/ui';
import { CampProgress } from './CampProgress';

/** The camp's price counts the running step in full, beside what is left of it. */
const EXTRA_STEPS = 1;

function cureSome({ troopId, count, mins, num }: InjurePlayerTroop) {
  const time = quotient(mins, num);
  const fix = (chosen: number) => {
    // The price is worked out on confirming, so it uses the lord's level at that moment, while
    // `time` stays as it was when the dialog opened.
    reportGold(`治疗士兵(${troopId})`, cureGold(troopId, chosen, playerRecord.value.level, time));
    ask(request.troop_cureInjureTroops(FieldData.instance.lastId.value, troopId, chosen, true), askForWounded);
  };
  openDialog(DialogConst.InjureTroopDialog, { troopId, val: count, time, fix });
}

/** The cure of one kind of troop. */
export function CampCuring({ entry }: { entry: InjurePlayerTroop }) {
  // The time left is computed during render, so the bar moves only because the view is drawn again
  // each second.
  everySecond();
  const { troopId, count, copper, food, mins, num, nextTime } = entry;
  const { now, shorten } = cureClock();
  return (
    <CampProgress
      troopId={troopId}
      gain={Math.ceil(quotient(num, mins))}
      copper={{ total: copper * count, perMinute: quotient(copper, mins) }}
      food={{ total: food * count, perMinute: quotient(food, mins) }}
      seconds={60 * shorten(mins)}
      secondsLeft={Math.max(nextTime - now, 0) / SECOND_MS}
    >
      <Button name="btn_b2" kind="lacquer" onClick={() => cureSome(entry)}>
        {'治  疗'}
      </Button>
      <Button name="btn_b1" onClick={() => cureAll('治疗全部士兵', EXTRA_STEPS)}>
        全部治疗
      </Button>
    </CampProgress>
  );
}
