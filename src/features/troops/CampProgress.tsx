/*
 * Draws the two costs, the time left and a progress bar for work in the camp, and leaves the
 * buttons to the caller. It keeps no state and no clock of its own. CampCuring and CampRecruiting
 * work out the figures and draw it again as time passes.
 */
import type { ComponentChildren } from 'preact';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { colored, markup, StringUtil, texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { ProgressBar, RichText, Row, Spacer } from '@/ui';
import { Amount } from './Amount';

const t = texts('lang');

interface Outlay {
  readonly total: number;
  readonly perMinute: number;
}

interface CampProgressProps {
  troopId: number;
  /** How many troops the work yields at a time. */
  gain: number;
  copper: Outlay;
  food: Outlay;
  seconds: number;
  /**
   * Both callers hold this at 0 or above, so the bar's value, `seconds - secondsLeft`, cannot pass
   * its maximum: 60 with 45 left gives 15.
   */
  secondsLeft: number;
  /** The buttons. */
  children: ComponentChildren;
}

/**
 * `Number` drops the trailing zeros that `toFixed` leaves: 4.00 shows as 4, 2.50 as 2.5, and a
 * third as 0.33.
 */
const rate = ({ perMinute }: Outlay) => t.rich('point.min', { min: Number(perMinute.toFixed(2)) });

/** Work under way in the camp, be it recruiting or curing. */
export function CampProgress({ troopId, gain, copper, food, seconds, secondsLeft, children }: CampProgressProps) {
  const name = colored('#ebc80e', BarracksInfo.instance.getTroopName(troopId));
  return (
    <>
      <Amount id={ResourceKeys.copper} amount={copper.total} note={rate(copper)} />
      <Amount id={ResourceKeys.food} amount={food.total} note={rate(food)} />
      <Spacer />
      <RichText align="center" text={markup`${StringUtil.getTime(secondsLeft)}${t('point.maio')}（${name}+${gain}）`} />
      <ProgressBar value={seconds - secondsLeft} max={seconds} />
      <Row justify="center">{children}</Row>
    </>
  );
}
