import type { ClickGuideBean, GuideStep } from '@/rules/guide/GuideBean';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { JsonLoad } from '@/rules/tables/JsonLoad';

declare module '@/rules/tables/JsonLoad' {
  interface JsonTables {
    /** The tutorial's script. */
    guide: GuideStep[][];
    /** One chapter of bare pointers, for go-to hints. */
    guide1: ClickGuideBean[][];
  }
}

const STEP_KINDS: readonly number[] = [
  GuideConstants.dialogue,
  GuideConstants.tap,
  GuideConstants.click,
  GuideConstants.scroll,
];

/** A step of an unknown kind leaves a gap, so that the steps after it keep their indexes. */
function toSteps(chapters: GuideStep[][] = []) {
  return chapters.map((steps) => steps.map((step) => (STEP_KINDS.includes(step.guideType) ? step : undefined)));
}

/** The steps of both tables, by chapter and index. */
export class GuideData {
  static readonly instance = new GuideData();

  private data = toSteps();
  private data1: ClickGuideBean[][] = [];

  init() {
    this.data = toSteps(JsonLoad.instance.getData('guide'));
    this.data1 = JsonLoad.instance.getData('guide1') ?? [];
  }

  getStep(chapter: number, index: number): GuideStep | undefined {
    return this.data[chapter]?.[index];
  }

  getStep1(chapter: number, index: number): ClickGuideBean | undefined {
    return this.data1[chapter]?.[index];
  }
}
