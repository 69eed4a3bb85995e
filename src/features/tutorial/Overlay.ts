import { computed, signal } from '@preact/signals';
import type { GuideOverlay, GuideTarget } from '@/game/guide/guideOverlay';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import type {
  ClickGuideBean,
  DialogueGuideBean,
  GuideBean,
  ScrollGuideBean,
  TabGuideBean,
} from '@/rules/guide/GuideBean';
import type { RichContent } from '@/rules/text';
import { guide, type StageRect } from '@/ui';
import type { Cue, PointerCue } from './Cue';
import { Reveal } from './Reveal';
import { TargetTracker } from './TargetTracker';
import type { Background } from './Veil';

const ON_A_SCREEN = 1;

/** What the overlay shows. Each cue owns its timers, which end when the next one replaces it. */
export class Overlay implements GuideOverlay {
  /** None while the overlay is hidden. */
  readonly cue = signal<Cue | undefined>(undefined);
  private readonly question = signal<PointerCue | undefined>(undefined);
  /** What the player sees. */
  readonly front = computed(() => this.question.value ?? this.cue.value);
  /** There while nothing can be tapped: no hole is open, or its target has not appeared. It is clear over marches. */
  readonly barrier = computed(() => {
    const cue = this.front.value;
    if (cue?.kind === 'block') return cue.transparent ? 'clear' : 'dark';
    return cue?.kind === 'pointer' && !cue.tracker.box ? 'dark' : undefined;
  });
  readonly background = signal<Background | undefined>(undefined);
  readonly troops = signal(false);

  private cueScope: Scope;
  private questionScope: Scope;

  constructor(private readonly scope: Scope) {
    this.cueScope = scope.child();
    this.questionScope = scope.child();
  }

  /** Calls back later, unless another cue has come by then. */
  after(ms: number, action: () => void) {
    this.cueScope.after(ms, action);
  }

  /** The action, made harmless once another cue has come. */
  unlessReplaced(action: () => void): () => void {
    const { cueScope } = this;
    return () => cueScope.disposed || action();
  }

  /** Points at the answer of a question that came up by itself. Whatever else is shown waits behind it. */
  openQuestion(target: GuideTarget, step: ClickGuideBean) {
    this.closeQuestion();
    this.setBg(step);
    this.question.value = this.pointer(target, step, this.questionScope);
  }

  closeQuestion() {
    this.questionScope.dispose();
    this.questionScope = this.scope.child();
    this.question.value = undefined;
  }

  setClose(transparent = false) {
    if (this.cue.value && guide.running) this.show(() => ({ kind: 'block', transparent }));
  }

  setActive(shown: boolean) {
    this.show(() => (shown ? { kind: 'block', transparent: false } : undefined));
  }

  openClick(target: GuideTarget, step: ClickGuideBean, tapped?: () => void) {
    this.openHole(target, step, false, tapped);
  }

  openClickParallelogram(target: GuideTarget, step: ClickGuideBean, tapped?: () => void) {
    this.openHole(target, step, true, tapped);
  }

  openClickArrow(target: GuideTarget, step: ClickGuideBean, found?: (box: StageRect) => void) {
    if (guide.running) return;
    const scrolls = (seen: boolean) => !seen && step.cameraType === ON_A_SCREEN;
    this.show((scope) => ({ kind: 'arrow', step, tracker: new TargetTracker(target, scope, { scrolls, found }) }));
  }

  OpenDialogue(text: RichContent, step: DialogueGuideBean, next: () => void) {
    this.speak(text, step, next);
    SoundUntils.stopEffects();
    if (step.soundUrl) SoundUntils.playSound(step.soundUrl);
  }

  OpenScroll(text: RichContent, step: ScrollGuideBean, next: () => void) {
    this.speak(text, step, next);
  }

  OpenTap(step: TabGuideBean, callbacks: readonly (() => void)[]) {
    const choose = (answer: number) => this.closeThen(callbacks[answer]);
    this.setBg(step);
    this.show(() => ({ kind: 'choice', answers: step.txt?.split('|') ?? [], choose }));
  }

  setBg({ bgUrl, isBgAni = false }: GuideBean) {
    if (bgUrl === this.background.value?.index) return;
    this.background.value = bgUrl === undefined ? undefined : { index: bgUrl, pans: isBgAni };
  }

  private openHole(target: GuideTarget, step: ClickGuideBean, diamond: boolean, tapped: (() => void) | undefined) {
    this.setBg(step);
    this.show((scope) => ({
      ...this.pointer(target, step, scope),
      diamond,
      tapped: tapped && (() => this.closeThen(tapped)),
    }));
  }

  private pointer(target: GuideTarget, step: ClickGuideBean, scope: Scope): PointerCue {
    // A list can be scrolled through the hole and a phone turned, and neither must carry the target away.
    const tracker = new TargetTracker(target, scope, { scrolls: () => true, marks: true });
    return { kind: 'pointer', step, tracker, diamond: false, tapped: undefined };
  }

  private speak(text: RichContent, step: DialogueGuideBean | ScrollGuideBean, next: () => void) {
    this.setBg(step);
    this.show((scope) => ({ kind: 'speech', step, reveal: new Reveal(text, scope, () => this.closeThen(next)) }));
  }

  private closeThen(next: (() => void) | undefined) {
    this.setClose();
    next?.();
  }

  private show(makeCue: (scope: Scope) => Cue | undefined) {
    this.cueScope.dispose();
    this.cueScope = this.scope.child();
    const cue = makeCue(this.cueScope);
    // A step that comes after the tutorial has been skipped would lock the game.
    this.cue.value = guide.running || cue?.kind === 'arrow' ? cue : undefined;
  }
}
