import type { GuideStep } from '@/rules/guide/GuideBean';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { JsonLoad } from '@/rules/tables/JsonLoad';

type Chapters = GuideStep[][];

declare module '@/rules/tables/JsonLoad' {
  interface JsonTables {
    /** The tutorial's script. */
    guide: Chapters;
    /** One chapter of bare pointers, for go-to hints. */
    guide1: Chapters;
  }
}

const STEP_KINDS: readonly number[] = [
  GuideConstants.dialogue,
  GuideConstants.tap,
  GuideConstants.click,
  GuideConstants.scroll,
];

/** A step of an unknown kind leaves a gap, so that the steps after it keep their indexes. */
function toSteps(chapters: Chapters = []) {
  return chapters.map((steps) => steps.map((step) => (STEP_KINDS.includes(step.guideType) ? { ...step } : undefined)));
}

/** Hands out its own records, so a speaker written into a step stays there. */
export class GuideData {
  static readonly instance = new GuideData();

  private data = toSteps();
  private data1 = toSteps();

  init() {
    this.data = toSteps(JsonLoad.instance.getData('guide'));
    this.data1 = toSteps(JsonLoad.instance.getData('guide1'));
  }

  getStep(chapter: number, index: number): GuideStep | undefined {
    return this.data[chapter]?.[index];
  }

  getStep1(chapter: number, index: number): GuideStep | undefined {
    return this.data1[chapter]?.[index];
  }
}
