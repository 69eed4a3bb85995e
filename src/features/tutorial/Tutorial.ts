import { computed, effect, signal, untracked } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import type { GuideTarget } from '@/game/guide/guideOverlay';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { sendFirstRequests } from '@/game/session/sendFirstRequests';
import { gameNet, request } from '@/net';
import type { Scope } from '@/platform/Scope';
import { SECOND_MS } from '@/rules/time';
import { anchors, askQuietly, FixtureConst, guide, screens, type TapMoment } from '@/ui';
import type { Chapters, Hook, Play } from './Chapter';
import { clearStage } from './clearStage';
import { FINALE } from './finale';
import type { Overlay } from './Overlay';
import { PROLOGUE } from './prologue';
import { isLastPlotWon, LAST_PLOT_CLAIM, RISING } from './rising';
import { SkipGesture } from './SkipGesture';
import { SETTLING } from './settling';
import { COMMON_HOOKS } from './templates';

const manager = GuideManager.instance;

const CHAPTERS: Chapters = { ...PROLOGUE, ...SETTLING, ...RISING, ...FINALE };

/** How long a player may have nothing to tap, and how long he may watch his marches. */
const [STALL_MS, MARCH_MS] = [15 * SECOND_MS, 60 * SECOND_MS];

const MAPS = [FixtureConst.FiledMap, FixtureConst.MainMap] as const;
const isOnMap = (screen: string) => MAPS.some((map) => map === screen);

const isTap = (moment: string, _data: unknown): _data is TapMoment => moment === 'tap';

/** The tap as one on the pointed control, if it is one. Whatever a pointed row holds is part of the row. */
function asPointed(screen: string, tap: TapMoment, { anchor, row }: GuideTarget): TapMoment | undefined {
  const [pointedScreen, name = ''] = anchor.split('/');
  if (screen !== pointedScreen || (row !== undefined && tap.row !== row)) return undefined;
  return tap.name === name || (row !== undefined && !isOnMap(screen)) ? { name, row } : undefined;
}

/**
 * A chapter is saved just before the order that ends the one before, which may come to nothing. And the saved one may be
 * done already.
 */
function nextChapter(): number {
  if (isLastPlotWon()) return LAST_PLOT_CLAIM;
  const saved = manager.GetGuideNum();
  const isDone = (chapter: number) => CHAPTERS[chapter]?.deed?.();
  if (isDone(saved)) return saved + 1;
  return isDone(saved - 1) === false ? saved - 1 : saved;
}

/** Plays the chapters for as long as one main scene lasts. */
export class Tutorial {
  /** The skip button is shown. */
  readonly skippable = computed(() => guide.running && (this.wantsOut.value || this.setbacks.value > 1));

  private readonly wantsOut = signal(false);
  /** Since he last came to a new chapter. */
  private readonly setbacks = signal(0);
  /** The chapter's deed is known to have failed. */
  private readonly failed = signal(false);
  private readonly running: Scope;
  private play: Play | undefined;
  private furthest = -1;

  constructor(
    private readonly overlay: Overlay,
    scope: Scope,
  ) {
    this.running = scope.child();
  }

  start() {
    this.overlay.setActive(true);
    manager.isTempGuide.value = true;
    new SkipGesture(this.running, () => {
      this.wantsOut.value = true;
    });
    this.running.add(guide.listen((screen, moment, data) => this.hear(screen, moment, data)));
    this.running.add(effect(() => (guide.running ? this.goOn() : this.end())));
    this.running.add(effect(() => this.watch()));
    gameNet.on('waitAbandoned', () => this.onWaitAbandoned(), this);
    this.running.add(() => gameNet.targetOff(this));
  }

  private end() {
    this.running.dispose();
    this.overlay.closeQuestion();
    this.overlay.setActive(false);
    clearStage();
  }

  /** Begins the next chapter as soon as it is known to the server, free to start, and earned. */
  private goOn() {
    if (!manager.isSaved || !manager.isTempGuide.value || !MAPS.some((map) => screens.isOpen(map))) return;
    const chapter = nextChapter();
    if (chapter > (this.play?.chapter ?? -1)) untracked(() => this.begin(chapter));
  }

  private begin(chapter: number) {
    if (chapter > manager.GetGuideNum()) return manager.user_setGuideNum(chapter);
    if (chapter > this.furthest) this.setbacks.value = 0;
    this.furthest = Math.max(this.furthest, chapter);
    this.failed.value = false;
    const play = {
      chapter,
      overlay: this.overlay,
      advance: () => this.advance(chapter),
      fail: () => this.fail(),
    };
    this.play = play;
    // Not at once: the screen that ended the last chapter is still at work.
    this.running.after(0, () => this.play === play && CHAPTERS[chapter]?.start?.(play));
  }

  private advance(chapter: number) {
    this.failed.value = false;
    manager.user_setGuideNum(chapter + 1);
  }

  private fail() {
    this.setbacks.value++;
    this.failed.value = true;
  }

  /** He may be able to ask again by himself, but not for ever. */
  private onWaitAbandoned() {
    if (!this.overlay.barrier.value) this.setbacks.value++;
  }

  /** Whoever has nothing to tap is taken up afresh: after a failure soon, else as by a reload. */
  private watch() {
    const barrier = this.overlay.barrier.value;
    if (!barrier) return undefined;
    const shut = this.running.child();
    if (this.failed.value) shut.after(this.setbacks.peek() * SECOND_MS, () => this.restart());
    else shut.every(barrier === 'clear' ? MARCH_MS : STALL_MS, () => this.reload());
    return () => shut.dispose();
  }

  private reload() {
    if (anchors.element('Loadbar/bar') ?? anchors.element('LoadingPred/bg_mask')) return;
    this.setbacks.value++;
    request.hero_getDeCommInfo();
    QuestViewManager.instance.refresh();
    sendFirstRequests(true);
    const { play } = this;
    // Whatever was asked before is answered by then.
    const answered = () => !this.running.disposed && this.play === play && this.restart();
    askQuietly(manager.user_getGuideNum(), answered, answered);
  }

  private restart() {
    this.play = undefined;
    this.failed.value = false;
    clearStage();
    this.overlay.setActive(true);
    manager.isTempGuide.value = true;
    this.goOn();
  }

  private hear(screen: string, moment: string, data: unknown): boolean {
    const { play } = this;
    if (!play?.pointed || !isTap(moment, data)) return this.runHook(screen, moment, data);

    const tap = asPointed(screen, data, play.pointed);
    // The corners of a hole over a map lie on the neighbours of the pointed place.
    if (!tap) return isOnMap(screen);
    play.pointed = undefined;
    this.overlay.setClose();
    return this.runHook(screen, moment, tap);
  }

  private runHook(screen: string, moment: string, data: unknown): boolean {
    const { play } = this;
    if (!play) return false;
    const control = isTap(moment, data) ? data.name : undefined;
    const fits = (hook: Hook) =>
      hook.screen === screen &&
      hook.moment === moment &&
      hook.control === control &&
      (hook.step === undefined || hook.step === manager.GetGuideIndex());
    const hook = CHAPTERS[play.chapter]?.hooks?.find(fits) ?? COMMON_HOOKS.find(fits);
    hook?.act(play, data);
    return hook?.consumes ?? false;
  }
}
