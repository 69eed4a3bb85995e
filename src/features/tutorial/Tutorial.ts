import { signal } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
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
import { PROLOGUE } from './prologue';
import { isLastPlotWon, LAST_PLOT_CLAIM, RISING } from './rising';
import { SkipGesture } from './SkipGesture';
import { SETTLING } from './settling';

const manager = GuideManager.instance;

const CHAPTERS: Chapters = { ...PROLOGUE, ...SETTLING, ...RISING, ...FINALE };

const MAPS: readonly string[] = [FixtureConst.FiledMap, FixtureConst.MainMap];

const isTap = (moment: string, _data: unknown): _data is TapMoment => moment === 'tap';

/** The tap as one on the pointed control, if it is one. Whatever a pointed row holds is part of the row. */
function asPointed(screen: string, tap: TapMoment, { anchor, row }: GuideTarget): TapMoment | undefined {
  const [pointedScreen, name = ''] = anchor.split('/');
  if (screen !== pointedScreen || (row !== undefined && tap.row !== row)) return undefined;
  return tap.name === name || (row !== undefined && !MAPS.includes(screen)) ? { name, row } : undefined;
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
  readonly skippable = signal(false);

  private readonly running: Scope;
  private play: Play | undefined;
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
      this.skippable.value = true;
    });
    this.running.add(guide.listen((screen, moment, data) => this.hear(screen, moment, data)));
    gameNet.on(NetConst.User_setGuideNum_Reader, (reply) => this.onSaved(reply), this);
    gameNet.on(eventType.updateMission, () => this.onQuestUpdate(), this);
    this.scope.add(() => gameNet.targetOff(this));
    if (screens.isOpen(FixtureConst.FiledMap)) this.setGuideNum('reenter');
  }

  finish() {
    this.running.dispose();
    this.play = undefined;
    this.skippable.value = false;
    manager.finish();
    closeOwnScreens();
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
      return this.setGuideNum(missedOutcome ? 'reenter' : 'start');
    }
    toastRefusal(reply);
    if (++this.refusals === 1) request.user_setGuideNum(manager.requested);
    else this.skippable.value = guide.running;
  }

  private onQuestUpdate() {
    if (!this.play) return;
    const isBehind = this.play.chapter < LAST_PLOT_CLAIM && manager.isTempGuide;
    if (isBehind && isLastPlotWon()) manager.user_setGuideNum(LAST_PLOT_CLAIM);
    else this.runHook(MAIN_QUEST, 'update', undefined);
  }

  private hear(screen: string, moment: string, data: unknown): boolean {
    const { play } = this;
    if (!play && screen === FixtureConst.FiledMap && moment === 'open') this.setGuideNum('reenter');
    if (!play?.pointed || !isTap(moment, data)) return this.runHook(screen, moment, data);

    const tap = asPointed(screen, data, play.pointed);
    // The corners of a hole over a map lie on the neighbours of the pointed place.
    if (!tap) return MAPS.includes(screen);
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
    const hook = CHAPTERS[play.chapter]?.hooks?.find(fits);
    hook?.act(play, data);
    return hook?.consumes ?? false;
  }
}
