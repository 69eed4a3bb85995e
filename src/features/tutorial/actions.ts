import { FormationManager } from '@/game/formations/FormationManager';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { enterStep, pointStep, sayStep } from '@/game/guide/showStep';
import { type HomeMap, type HomePlace, homeMap } from '@/game/home/homeMap';
import { gameNet } from '@/net';
import { BuildingConstants, eventType } from '@/protocol';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { type AnchorPath, MainConst, MainType } from '@/ui';
import type { Action } from './Chapter';

const manager = GuideManager.instance;

const GLANCE_MS = 2000;
/** In the table of bare pointers. */
const BARE_STEP = 4;
const FIRST_FORMATION = 1;

/** A row's index, or a test that picks it from the rows that the screen reported. */
type Row = number | ((row: unknown) => boolean);
export type Place = (map: HomeMap) => HomePlace | undefined;

function rowIndex(row: Row | undefined, rows: unknown): number | undefined {
  if (typeof row !== 'function') return row;
  return Array.isArray(rows) ? Math.max(rows.findIndex(row), 0) : 0;
}

export function both(first: Action, second: Action): Action {
  return (play, data) => {
    first(play, data);
    second(play, data);
  };
}

export function when(test: () => boolean, then: Action, otherwise?: Action): Action {
  return (play, data) => (test() ? then : otherwise)?.(play, data);
}

/** A dialogue or a scroll; several follow one another. */
export function say(steps: number | readonly number[], then: Action): Action {
  const [step, ...rest] = [steps].flat();
  if (step === undefined) return then;
  return (play) => sayStep(step, () => say(rest, then)(play), play.chapter);
}

/** A dialogue spoken by the hero at this place of the first formation. */
export function heroSays(step: number, then: Action, index = 1): Action {
  return (play) => {
    const hero = FormationManager.instance.getHeroAt({ col: FIRST_FORMATION, index });
    const speaker = hero && { dialogueName: hero.name, dialogueIcon: String(hero.iconId) };
    sayStep(step, () => then(play), play.chapter, speaker);
  };
}

export function choose(step: number, answers: readonly Action[]): Action {
  return (play) => {
    const record = enterStep(step, play.chapter);
    const callbacks = answers.map((answer) => () => answer(play));
    if (record?.guideType === GuideConstants.tap) play.overlay.OpenTap(record, callbacks);
  };
}

/** Points at a control that is used once, and is missing until it is ready. */
export function point(step: number, anchor: AnchorPath, row?: Row, isReady?: () => boolean): Action {
  return (play, rows) => {
    play.pointed = { anchor, row: rowIndex(row, rows), isReady };
    pointStep(step, play.pointed, { chapter: play.chapter });
  };
}

/** Points at a screen's close button. Some chapters borrow another's step for it. */
export function pointAtClose(screen: string, step: number, chapter?: number): Action {
  return (play) => {
    play.pointed = { anchor: `${screen}/btn_close` };
    pointStep(step, play.pointed, { chapter: chapter ?? play.chapter });
  };
}

/** Points at a control that no chapter speaks of. */
export function pointBare(anchor: AnchorPath): Action {
  return (play) => {
    const step = GuideData.instance.getStep1(0, BARE_STEP);
    play.pointed = { anchor };
    if (step) play.overlay.openClick(play.pointed, step);
  };
}

/** The same in front of whatever else is shown, for a question that came up by itself. */
export function pointAtAnswer(anchor: AnchorPath): Action {
  return ({ overlay }) => {
    const step = GuideData.instance.getStep1(0, BARE_STEP);
    if (step) overlay.openQuestion({ anchor }, step);
  };
}

/** Opens a whole area, in which the player may tap as often as he likes. */
export function frame(step: number, anchor: AnchorPath): Action {
  return (play) => {
    play.pointed = undefined;
    pointStep(step, { anchor }, { chapter: play.chapter });
  };
}

/** Explains an area, and goes on at a tap on it. */
export function explain(step: number, anchor: AnchorPath, then: Action): Action {
  return (play) => pointStep(step, { anchor }, { chapter: play.chapter, tapped: () => then(play) });
}

/** Explains an area, and goes on by itself. */
export function glance(step: number, anchor: AnchorPath, then: Action): Action {
  return both(explain(step, anchor, then), (play) => play.overlay.after(GLANCE_MS, () => then(play)));
}

export function plot(position: number): Place {
  return (map) => map.getBuildingByPosition(position);
}

/** There while nothing stands on it, nor is it locked. */
export function emptyPlot(position: number): Place {
  return (map) =>
    map.slots.find(({ bean }) => bean.position === position && bean.type === BuildingConstants.NULL_BUILDING_TYPE);
}

export function portal(number: number): Place {
  return (map) => map.getPortal(number);
}

/** Glides to a place of the home city, and points at it. */
export function visit(step: number, findPlace: Place): Action {
  return (play) => {
    if (MainConst.mainType !== MainType.HOME) gameNet.emit(eventType.closeditu);
    play.overlay.setBg({});
    play.overlay.setClose();
    const map = homeMap.current;
    const place = map && findPlace(map);
    if (!place) return;
    const arrived = play.overlay.unlessReplaced(() => point(step, place.anchor, place.row)(play));
    map.moveto(place.at, arrived);
  };
}

export const next: Action = (play) => play.advance();

/** Saves the progress, but leaves the next chapter waiting for `resume`. */
export const hold: Action = (play) => {
  manager.isTempGuide.value = false;
  next(play);
};

/** Lets the next chapter begin. */
export const resume: Action = ({ overlay }) => {
  if (manager.isTempGuide.value) return;
  overlay.setActive(true);
  manager.isTempGuide.value = true;
};

export const fail: Action = (play) => play.fail();

export const finish: Action = () => manager.finish();
