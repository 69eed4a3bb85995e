/*
 * A union told apart by `kind`, so that whoever draws a cue reaches only the data that its form
 * carries.
 */
import type { ClickGuideBean, DialogueGuideBean, ScrollGuideBean } from '@/rules/guide/GuideBean';
import type { Reveal } from './Reveal';
import type { TargetTracker } from './TargetTracker';

export interface PointerCue {
  readonly kind: 'pointer';
  readonly step: ClickGuideBean;
  readonly tracker: TargetTracker;
  readonly diamond: boolean;
  /**
   * Undefined where the target itself must get the tap. If set, Pointer lays a button over the
   * hole that calls this instead.
   */
  readonly tapped: (() => void) | undefined;
}

export interface SpeechCue {
  readonly kind: 'speech';
  readonly step: DialogueGuideBean | ScrollGuideBean;
  readonly reveal: Reveal;
}

/** The one thing that the overlay shows. */
export type Cue =
  | { readonly kind: 'block'; readonly transparent: boolean }
  | { readonly kind: 'arrow'; readonly step: ClickGuideBean; readonly tracker: TargetTracker }
  | { readonly kind: 'choice'; readonly answers: readonly string[]; readonly choose: (answer: number) => void }
  | PointerCue
  | SpeechCue;
