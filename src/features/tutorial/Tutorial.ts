import { computed, effect, signal } from '@preact/signals';
import { GuideManager, type GuideOrder } from '@/game/guide/GuideManager';
import type { GuideTarget } from '@/game/guide/guideOverlay';
import { gameNet, request } from '@/net';
import type { Scope } from '@/platform/Scope';
import { eventType, type GuideResponse, NetConst, OK_DEFAULT } from '@/protocol';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import {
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
import { FINALE } from './finale';
import type { Overlay } from './Overlay';
import { ORDER_REPLIES } from './orderReplies';
import { PROLOGUE } from './prologue';
import { isLastPlotWon, LAST_PLOT_CLAIM, RISING } from './rising';
import { SkipGesture } from './SkipGesture';
import { SETTLING } from './settling';
import { mainQuest, QUEST_BUTTON } from './templates';

const manager = GuideManager.instance;

const CHAPTERS: Chapters = { ...PROLOGUE, ...SETTLING, ...RISING, ...FINALE };

/** A player who has had nothing to tap for so long is offered the way out. */
const STALL_MS = 15_000;

const MAPS: readonly string[] = [FixtureConst.FiledMap, FixtureConst.MainMap];

const isTap = (moment: string, _data: unknown): _data is TapMoment => moment === 'tap';

/** The tap as one on the pointed control, if it is one. Whatever a pointed row holds is part of the row. */
function asPointed(screen: string, tap: TapMoment, { anchor, row }: GuideTarget): TapMoment | undefined {
  const [pointedScreen, name = ''] = anchor.split('/');
  if (screen !== pointedScreen || (row !== undefined && tap.row !== row)) return undefined;
  return tap.name === name || (row !== undefined && !MAPS.includes(screen)) ? { name, row } : undefined;
}

/** The order that ended the chapter before the saved one, if its reply never came. */
function doubtfulOrder(): GuideOrder | undefined {
  const order = manager.unanswered;
  return order?.chapter === manager.GetGuideNum() - 1 ? order : undefined;
}

/**
 * Whether the server saved the next chapter's number but never got the order. A missing reply proves nothing, and
 * an order that did arrive must not be paid for twice; so the state of the game decides.
 */
function wasLost({ chapter, questId }: GuideOrder): boolean {
  return questId === undefined ? CHAPTERS[chapter + 1]?.lacksOrder?.() === true : questId === mainQuest()?.questId;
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
    this.running.add(guide.listen((screen, moment, data) => this.hear(screen, moment, data)));
    gameNet.on(NetConst.User_setGuideNum_Reader, (reply) => this.onSaved(reply), this);
    gameNet.on(NetConst.User_getGuideNum_Reader, () => this.onNumberTold(), this);
    for (const name of ORDER_REPLIES) gameNet.on(name, ({ ok }) => this.onOrderAnswered(ok), this);
    gameNet.on(eventType.updateMission, () => this.onQuestUpdate(), this);
    this.scope.add(() => gameNet.targetOff(this));
    // A reconnect does not ask for the number, and the lost connection may have swallowed the last reply.
    // The answer also comes behind the pushes of the login, which tell what became of an unanswered order.
    this.awaitsNumber = manager.isUnconfirmed || doubtfulOrder() !== undefined;
    if (this.awaitsNumber) manager.user_getGuideNum();
    this.hasHome = screens.isOpen(FixtureConst.FiledMap);
    this.enter();
  }

  finish() {
    this.running.dispose();
    this.play = undefined;
    manager.finish();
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
        return isShut.value ? this.running.after(STALL_MS, stall) : undefined;
      }),
    );
  }

  /** Takes up the saved chapter, once it is known and the home city is there. */
  private enter() {
    if (!guide.running) return this.overlay.setActive(false);
    if (!this.hasHome || this.awaitsNumber || manager.isUnconfirmed) return;
    const order = doubtfulOrder();
    if (order && !this.play && wasLost(order)) manager.user_setGuideNum(order.chapter);
    else this.setGuideNum('reenter');
  }

  private onNumberTold() {
    this.awaitsNumber = false;
    this.enter();
  }

  private onOrderAnswered(ok: number) {
    manager.unanswered = undefined;
    // Not at once: the screen that gave the order must still be there to tell why it was refused.
    if (ok !== OK_DEFAULT) this.running.after(0, () => this.retry());
  }

  /** A refused order has not happened, though its chapter has ended on it: that chapter is played again. */
  private retry() {
    const chapter = this.orderedIn;
    if (chapter === undefined) return;
    if (chapter === this.retried) this.skipOffered.value = true;
    this.retried = chapter;
    this.orderedIn = undefined;
    this.play = undefined;
    manager.isTempGuide = true;
    screens.closeAll();
    this.overlay.setActive(true);
    if (manager.requested === chapter) this.enter();
    else manager.user_setGuideNum(chapter);
  }

  /** Starts the chapter of the confirmed number, unless it is held or already in play. */
  private setGuideNum(entry: 'start' | 'reenter') {
    const chapter = GuideConstants.guideAry.indexOf(manager.GetGuideNum());
    if (!guide.running || !manager.isTempGuide || chapter === this.play?.chapter) return;
    const play = { chapter, overlay: this.overlay, resume: () => this.resume(), finish: () => this.finish() };
    const starter = CHAPTERS[chapter]?.[entry] ?? CHAPTERS[chapter]?.start;
    this.play = play;
    // Not at once: the screen that ended the last chapter is still at work.
    this.running.after(0, () => this.play === play && starter?.(play));
  }

  private resume() {
    if (manager.isTempGuide) return;
    manager.isTempGuide = true;
    this.overlay.setActive(true);
    this.setGuideNum('start');
  }

  private onSaved(reply: GuideResponse) {
    if (reply.ok === OK_DEFAULT) {
      // A second attempt arrives after the screen's own request, whose outcome the chapter has then missed.
      const missedOutcome = this.refusals > 0 && !CHAPTERS[reply.guideNum]?.start;
      this.refusals = 0;
      return this.setGuideNum(missedOutcome || !this.play ? 'reenter' : 'start');
    }
    toastRefusal(reply);
    if (++this.refusals === 1) request.user_setGuideNum(manager.requested);
    else this.skipOffered.value = true;
  }

  private onQuestUpdate() {
    if (!this.play) return;
    const isBehind = this.play.chapter < LAST_PLOT_CLAIM && manager.isTempGuide;
    if (isBehind && isLastPlotWon()) manager.user_setGuideNum(LAST_PLOT_CLAIM);
    else this.runHook(MAIN_QUEST, 'update', undefined);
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
    const questId = `${screen}/${tap.name}` === QUEST_BUTTON ? mainQuest()?.questId : undefined;
    manager.unanswered = { chapter: play.chapter, questId };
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
    const hook = CHAPTERS[play.chapter]?.hooks?.find(fits);
    hook?.act(play, data);
    return hook?.consumes ?? false;
  }
}
