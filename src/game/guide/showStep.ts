import { Player } from '@/game/player/Player';
import { FieldData } from '@/game/state/FieldData';
import type { DialogueGuideBean, GuideStep } from '@/rules/guide/GuideBean';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { fillMarkup, type Markup } from '@/rules/text';
import { GuideData } from './GuideData';
import { GuideManager } from './GuideManager';
import { type GuideTarget, guideOverlay } from './guideOverlay';

const manager = GuideManager.instance;

/** Makes a step the current one, and gives its record. */
export function enterStep(index: number, chapter = manager.GetGuideNum()): GuideStep | undefined {
  manager.SetGuideIndex(index);
  return GuideData.instance.getStep(chapter, index);
}

/** A step's words, with the lord's names put in. */
export function stepText({ txt = '' }: GuideStep): Markup {
  const { playerName, filedName: fiefName } = Player.instance.getBean();
  const cityName = FieldData.instance.curFiefDataBean?.cityName;
  return fillMarkup(txt, { playerName, fiefName, cityName });
}

export type Speaker = Pick<DialogueGuideBean, 'dialogueName' | 'dialogueIcon'>;

/** Shows a dialogue or a scroll, of the current chapter unless another is named. */
export function sayStep(index: number, next: () => void, chapter?: number, speaker?: Speaker) {
  const step = enterStep(index, chapter);
  if (step?.guideType === GuideConstants.dialogue)
    guideOverlay.current?.OpenDialogue(stepText(step), { ...step, ...speaker }, next);
  else if (step?.guideType === GuideConstants.scroll) guideOverlay.current?.OpenScroll(stepText(step), step, next);
}

interface PointOptions {
  /** The current one when absent. */
  readonly chapter?: number;
  /** The hole has the shape of a map cell. */
  readonly diamond?: boolean;
  /** Takes the tap in place of what lies in the hole. */
  readonly tapped?: () => void;
}

/** Shows a pointer step at the target. */
export function pointStep(index: number, target: GuideTarget, { chapter, diamond, tapped }: PointOptions = {}) {
  const step = enterStep(index, chapter);
  if (step?.guideType !== GuideConstants.click) return;
  if (diamond) guideOverlay.current?.openClickParallelogram(target, step, tapped);
  else guideOverlay.current?.openClick(target, step, tapped);
}
