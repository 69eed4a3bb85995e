import type {
  ClickGuideBean,
  DialogueGuideBean,
  GuideStep,
  ScrollGuideBean,
  TabGuideBean,
} from '@/rules/guide/GuideBean';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import type { Speaker } from './cast';

/** By chapter number. */
export type Chapters = Record<number, GuideStep[]>;

/** The paintings behind the story. */
export const Scene = { night: 0, desk: 1, war: 2, ruins: 3, camp: 4, dawn: 5, village: 6 } as const;
export type Scene = (typeof Scene)[keyof typeof Scene];

const Form = { narration: 0, box: 1, plot: 2, title: 3 };
const [ON_A_MAP, ON_A_SCREEN] = [0, 1];
const [ON_DARK, ON_PAPER] = ['#ffd766', '#a82414'];

/** What stands in corner brackets is a name on the screen, and is picked out in colour. */
const stressed = (text: string, color: string) => text.replace(/「[^」]+」/g, `[颜色开始${color}结束]$&[颜色]`);

function dialogue(aside: number, text: string, more: Partial<DialogueGuideBean>): DialogueGuideBean {
  return { guideType: GuideConstants.dialogue, aside, txt: stressed(text, ON_DARK), ...more };
}

export const say = ({ name, icon }: Speaker, text: string, bgUrl?: Scene) =>
  dialogue(Form.box, text, { dialogueName: name, dialogueIcon: `${icon}`, bgUrl });
export const lordSays = (text: string, bgUrl?: Scene) => dialogue(Form.box, text, { isPlayer: true, bgUrl });
/** Spoken by whichever hero stands in the formation. */
export const heroSays = (text: string) => dialogue(Form.box, text, { dialogueName: '', dialogueIcon: '' });
export const narrate = (bgUrl: Scene, text: string) => dialogue(Form.narration, text, { bgUrl, isBgAni: true });
export const plot = (...lines: string[]) => dialogue(Form.plot, lines.join('\n'), { bgUrl: Scene.night });
export const title = (...lines: string[]) => dialogue(Form.title, lines.join('\n'), { bgUrl: Scene.dawn });

/** Each line is a column of at most eleven characters. */
export const scroll = (...lines: string[]): ScrollGuideBean => ({
  guideType: GuideConstants.scroll,
  txt: lines.join('\n'),
  bgUrl: Scene.desk,
});

export const choice = (bgUrl: Scene, answers: string[]): TabGuideBean => ({
  guideType: GuideConstants.tap,
  txt: answers.join('|'),
  bgUrl,
});

/** An area to use as the player likes: neither finger nor arrow. */
export const area = (text?: string, bgUrl?: Scene): ClickGuideBean => ({
  guideType: GuideConstants.click,
  cameraType: ON_A_SCREEN,
  txt: text && stressed(text, ON_PAPER),
  bgUrl,
});

const BELOW = { isArrow: true, angle: 0, ArrowX: 100, ArrowY: -100 };
const ABOVE = { isArrow: true, angle: 180, ArrowX: -100, ArrowY: 100 };

/** Something to look at: the arrow without the finger. */
export const look = (text?: string): ClickGuideBean => ({ ...area(text), ...BELOW });
export const tap = (text?: string): ClickGuideBean => ({ ...look(text), isAni: true });
/** A control near the lower edge, pointed at from above. */
export const press = (text?: string): ClickGuideBean => ({ ...tap(text), ...ABOVE });
export const visit = (text?: string): ClickGuideBean => ({ ...tap(text), cameraType: ON_A_MAP });
