import { computed, effect, signal } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import type { GuideTarget } from '@/game/guide/guideOverlay';
import { gameNet, request } from '@/net';
import type { Scope } from '@/platform/Scope';
import { eventType, type GuideResponse, NetConst, OK_DEFAULT } from '@/protocol';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import {
  anchors,
  closeDialog,
  closeView,
  DialogConst,
  FixtureConst,
  guide,
  PanelConst,
  screens,
  type TapMoment,
  toastRefusal,
} from '@/ui';
import { type Chapters, type Hook, MAIN_QUEST, type Play } from './Chapter';
import { clearStage } from './clearStage';
import { FINALE } from './finale';
import type { Overlay } from './Overlay';
import { ORDER_REPLIES } from './orderReplies';
import { PROLOGUE } from './prologue';
import { isLastPlotWon, LAST_PLOT_CLAIM, RISING } from './rising';
import { SkipGesture } from './SkipGesture';
import { SETTLING } from './settling';
import { COMMON_HOOKS } from './templates';

const manager = GuideManager.instance;

const CHAPTERS: Chapters = { ...PROLOGUE, ...SETTLING, ...RISING, ...FINALE };

/** A player who has had nothing to tap for so long is offered the way out. */
const STALL_MS = 15_000;
const COVERED_MS = 1000;

const MAPS: readonly string[] = [FixtureConst.FiledMap, FixtureConst.MainMap];

const isTap = (moment: string, _data: unknown): _data is TapMoment => moment === 'tap';

/** The tap as one on the pointed control, if it is one. Whatever a pointed row holds is part of the row. */
function asPointed(screen: string, tap: TapMoment, { anchor, row }: GuideTarget): TapMoment | undefined {
  const [pointedScreen, name = ''] = anchor.split('/');
  if (screen !== pointedScreen || (row !== undefined && tap.row !== row)) return undefined;
  return tap.name === name || (row !== undefined && !MAPS.includes(screen)) ? { name, row } : undefined;
}

/** A missing reply proves nothing. Only an order that has left no trace is led to again; in doubt the tutorial goes on. */
function settleOrder() {
  const { order } = manager;
  if (order?.trace === undefined) return;
  const { chapter, trace } = order;
  manager.order = CHAPTERS[chapter]?.trace?.() === trace ? { chapter } : undefined;
}

/** The screens that only the tutorial opens, and that have no way out of their own. */
function closeOwnScreens() {
  closeDialog(DialogConst.ChangeNameDialog);
  closeView(PanelConst.SelectedPlayerIconView);
  if (!screens.isOpen(PanelConst.SiegeBattleGuide)) return;
  closeDialog(DialogConst.WinDialog);
  closeDialog(DialogConst.GetHeroDialog);
  closeView(PanelConst.SiegeAttackView);
  closeView(PanelConst.BattleInfoView);
  closeView(PanelConst.SiegeBattleGuide);
}

/** Plays the chapters for as long as one main scene lasts. */
export class Tutorial {
  /** The skip button is shown. */
  readonly skippable = computed(() => guide.running && (this.skipOffered.value || this.stalled.value));

  private readonly skipOffered = signal(false);
  private readonly stalled = signal(false);
  private readonly running: Scope;
  private hasHome = false;
  private awaitsNumber = false;
  private play: Play | undefined;
  /** The chapter of the last pointed control that was used. By the time of its reply the next may have begun. */
  private orderedIn: number | undefined;
  /** The chapter whose order has just been refused. */
  private readonly refused = signal<number | undefined>(undefined);
  /** The chapter that was last begun again. */
  private retried: number | undefined;
  /** Of the number now on its way to the server. */
  private refusals = 0;

  constructor(
    private readonly overlay: Overlay,
    private readonly scope: Scope,
  ) {
    this.running = scope.child();
  }

  start() {
    manager.isTempGuide = true;
    this.overlay.setActive(true);
    new SkipGesture(this.running, () => {
      this.skipOffered.value = true;
    });
    this.watchForStall();
    this.watchForRefusal();
    this.running.add(guide.listen((screen, moment, data) => this.hear(screen, moment, data)));
    gameNet.on(NetConst.User_setGuideNum_Reader, (reply) => this.onSaved(reply), this);
    gameNet.on(NetConst.User_getGuideNum_Reader, () => this.onNumberTold(), this);
    for (const name of ORDER_REPLIES) gameNet.on(name, ({ ok }) => this.onOrderAnswered(ok), this);
    gameNet.on(eventType.updateMission, () => this.onQuestUpdate(), this);
    this.scope.add(() => gameNet.targetOff(this));
    // A reconnect does not ask for the number, and the lost connection may have swallowed the last reply.
    // The answer also comes behind the pushes of the login, which tell what became of an unanswered order.
    this.awaitsNumber = manager.isUnconfirmed || manager.order?.trace !== undefined;
    if (this.awaitsNumber) manager.user_getGuideNum();
    this.hasHome = screens.isOpen(FixtureConst.FiledMap);
    this.enter();
  }

  finish() {
    manager.finish();
    this.end();
  }

  private end() {
    if (this.running.disposed) return;
    this.running.dispose();
    this.play = undefined;
    this.overlay.closeQuestion();
    this.overlay.setActive(false);
    closeOwnScreens();
  }

  private watchForStall() {
    const isShut = computed(() => this.overlay.isShut);
    const stall = () => {
      this.stalled.value = true;
    };
    this.running.add(
      effect(() => {
        this.stalled.value = false;
        if (!isShut.value) return;
        const shut = this.running.child();
        shut.after(STALL_MS, stall);
        shut.every(COVERED_MS, () => this.uncover());
        return () => shut.dispose();
      }),
    );
  }

  /** A screen that was left open must not keep the player from what is pointed at in the main scene. */
  private uncover() {
    const { anchor, row } = this.play?.pointed ?? {};
    const [screen = ''] = anchor?.split('/') ?? [];
    const isCovered = anchor && screen in FixtureConst && anchors.element(anchor, row)?.closest('[inert]');
    if (isCovered && !anchors.element('LoadingPred/bg_mask')) clearStage();
  }

  /** Not at once: the screen that gave the order must still be there to tell why it was refused, or to ask about it. */
  private watchForRefusal() {
    this.running.add(
      effect(() => {
        if (this.refused.value === undefined || this.overlay.asks) return;
        return this.running.after(0, () => this.replay());
      }),
    );
  }

  /** The chapter to play: that whose order has failed, or else the saved one. */
  private get chapter(): number {
    const saved = GuideConstants.guideAry.indexOf(manager.GetGuideNum());
    const { order } = manager;
    return order?.chapter === saved - 1 && order.trace === undefined ? order.chapter : saved;
  }

  /** Takes up the chapter, once the saved one is known and the home city is there. */
  private enter() {
    if (!guide.running) return this.end();
    if (!this.hasHome || this.awaitsNumber || manager.isUnconfirmed) return;
    if (!this.play) settleOrder();
    this.begin('reenter');
  }

  private onNumberTold() {
    this.awaitsNumber = false;
    this.enter();
  }

  private onOrderAnswered(ok: number) {
    if (ok === OK_DEFAULT) {
      // A failed one still waits to be given again.
      if (manager.order?.trace !== undefined) manager.order = undefined;
    } else if (this.orderedIn !== undefined) {
      manager.order = { chapter: this.orderedIn };
      // What the order has set off all the same must not end the chapter.
      manager.SetGuideIndex(0);
      this.refused.value = this.orderedIn;
    }
  }

  /** A refused order has not happened, though its chapter has ended on it. The server hears nothing of the repetition. */
  private replay() {
    const chapter = this.refused.peek();
    if (chapter === this.retried) this.skipOffered.value = true;
    this.retried = chapter;
    this.refused.value = undefined;
    this.orderedIn = undefined;
    this.play = undefined;
    manager.isTempGuide = true;
    clearStage();
    this.overlay.setActive(true);
    this.enter();
  }

  /** Starts the chapter, unless it is held or already in play. */
  private begin(entry: 'start' | 'reenter') {
    if (!guide.running || !manager.isTempGuide || this.passLastPlot()) return;
    const { chapter } = this;
    if (chapter === this.play?.chapter) return;
    const play = {
      chapter,
      overlay: this.overlay,
      advance: () => this.advance(chapter),
      resume: () => this.resume(),
      finish: () => this.finish(),
    };
    const starter = CHAPTERS[chapter]?.[entry] ?? CHAPTERS[chapter]?.start;
    this.play = play;
    // Not at once: the screen that ended the last chapter is still at work.
    this.running.after(0, () => this.play === play && starter?.(play));
  }

  private advance(chapter: number) {
    const trace = CHAPTERS[chapter]?.trace?.();
    manager.order = trace === undefined ? undefined : { chapter, trace };
    this.goTo(chapter + 1);
  }

  /** The reply to a chapter's number starts the chapter. One that is saved already starts without the server. */
  private goTo(chapter: number) {
    if (chapter > manager.GetGuideNum()) return manager.user_setGuideNum(chapter);
    this.overlay.setClose();
    this.begin('start');
  }

  /** However the last plot is won, the tutorial goes on from the chapter that claims its quest. */
  private passLastPlot(): boolean {
    if (this.chapter >= LAST_PLOT_CLAIM || !isLastPlotWon()) return false;
    manager.order = undefined;
    this.goTo(LAST_PLOT_CLAIM);
    return true;
  }

  private resume() {
    if (manager.isTempGuide) return;
    manager.isTempGuide = true;
    this.overlay.setActive(true);
    this.begin('start');
  }

  private onSaved(reply: GuideResponse) {
    if (reply.ok === OK_DEFAULT) {
      if (!guide.running) return this.end();
      // A second attempt arrives after the screen's own request, whose outcome the chapter has then missed.
      const missedOutcome = this.refusals > 0 && !CHAPTERS[reply.guideNum]?.start;
      this.refusals = 0;
      return this.begin(missedOutcome || !this.play ? 'reenter' : 'start');
    }
    toastRefusal(reply);
    if (++this.refusals === 1) request.user_setGuideNum(manager.requested);
    else this.skipOffered.value = true;
  }

  private onQuestUpdate() {
    if (!this.play) return;
    if (!manager.isTempGuide || !this.passLastPlot()) this.runHook(MAIN_QUEST, 'update', undefined);
  }

  private hear(screen: string, moment: string, data: unknown): boolean {
    const { play } = this;
    if (!this.hasHome && screen === FixtureConst.FiledMap && moment === 'open') {
      this.hasHome = true;
      this.enter();
    }
    if (!play?.pointed || !isTap(moment, data)) return this.runHook(screen, moment, data);

    const tap = asPointed(screen, data, play.pointed);
    // The corners of a hole over a map lie on the neighbours of the pointed place.
    if (!tap) return MAPS.includes(screen);
    play.pointed = undefined;
    this.orderedIn = play.chapter;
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
