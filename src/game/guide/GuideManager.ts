import { onOtherPlayer } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { eventType, type GuideResponse, LocalStorageName, NetConst, OK_DEFAULT, present } from '@/protocol';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { guide, type StageRect } from '@/ui';
import { guideOverlay } from './guideOverlay';
import { watchHint } from './watchHint';

/** An order that ended a chapter, and that has not succeeded yet. */
export interface GuideOrder {
  readonly chapter: number;
  /** What the order was sure to change, as it was before. Absent once the order is known to have failed. */
  readonly trace?: string | undefined;
}

/** How far the tutorial has come, and the go-to hints that follow it. */
export class GuideManager {
  static readonly instance = new GuideManager();

  /** False while a chapter is held: the next one is saved already, but must wait for the player. */
  isTempGuide = true;
  /** Which tab, stage or kind the running go-to is after. */
  gid: number | null = 0;
  g_nostr: number | undefined;
  /** The guide number last sent, which the server may not have confirmed. */
  requested = 0;

  private readonly guidenum = playerState(0);
  private index = 0;
  private stopWatching: (() => void) | undefined;

  get isguid(): boolean {
    return guide.running;
  }
  set isguid(running: boolean) {
    guide.running = running;
  }

  get isguidTwo(): boolean {
    return guide.hinting;
  }
  set isguidTwo(hinting: boolean) {
    guide.hinting = hinting;
  }

  /** Kept on the device, to outlive a reload of the page. */
  get order(): GuideOrder | undefined {
    const saved = CustomLocalStorage.instance.GetAccountData(LocalStorageName.GuideOrder);
    if (!saved) return undefined;
    const [chapter, trace] = saved.split(':');
    return { chapter: Number(chapter), trace };
  }
  set order(order: GuideOrder | undefined) {
    const saved = present([order?.chapter, order?.trace]).join(':');
    CustomLocalStorage.instance.SaveAccountData(LocalStorageName.GuideOrder, saved);
  }

  init() {
    onOtherPlayer(this, () => this.reset());
    gameNet.on(NetConst.User_getGuideNum_Reader, (reply) => this.takeSavedNum(reply), this);
    gameNet.on(NetConst.User_setGuideNum_Reader, (reply) => this.takeGuideNum(reply, this.isguid), this);
  }

  user_getGuideNum() {
    request.user_getGuideNum();
  }

  /** Only the reply changes the number; until it comes, every touch is blocked. */
  user_setGuideNum(guideNum: number) {
    this.setClose();
    this.requested = guideNum;
    request.user_setGuideNum(guideNum);
  }

  user_setGuideNoStr(value: number) {
    this.g_nostr = value;
    request.user_setGuideNoStr(value);
  }

  /** The chapter that the server last confirmed. */
  GetGuideNum(): number {
    return this.guidenum.value;
  }

  /** The number last sent has not come back, so the server may hold either. */
  get isUnconfirmed(): boolean {
    return this.requested !== this.GetGuideNum();
  }

  /** Lost on a reload: the chapter then starts again. */
  GetGuideIndex(): number {
    return this.index;
  }

  SetGuideIndex(index: number) {
    this.index = index;
  }

  setClose(transparent = false) {
    guideOverlay.current?.setClose(transparent);
  }

  setGuideDialogActive(shown: boolean) {
    guideOverlay.current?.setActive(shown);
  }

  setGuideDialogQuest() {
    this.setGuideDialogActive(true);
  }

  /** Keeps a go-to hint on the control in this box, until the player touches anything else or drags. */
  openGuideOFCanvas(box: StageRect) {
    // First, since whoever follows the flag may start a watch of his own.
    this.isguidTwo = true;
    this.stopWatching?.();
    this.stopWatching = watchHint(box, () => this.closeGuideOFCanvas());
  }

  /** The tab on which a screen with so many opens: that which a running go-to names, else the first. */
  hintedTab(tabCount: number): number {
    const tab = this.isguidTwo ? (this.gid ?? 0) : 0;
    return tab >= 0 && tab < tabCount ? tab : 0;
  }

  closeGuideOFCanvas() {
    this.stopWatching?.();
    this.isguidTwo = false;
    if (!this.isguid) this.setGuideDialogActive(false);
    gameNet.emit(eventType.setFastMissionArrow);
  }

  /** Ends the tutorial without waiting for the server. */
  finish() {
    this.user_setGuideNum(GuideConstants.FINISH);
    this.isguid = false;
    gameNet.emit(eventType.listIsGuide);
    gameNet.emit(eventType.setFastMissionArrow);
    this.setGuideDialogActive(false);
  }

  private takeSavedNum(reply: GuideResponse) {
    this.takeGuideNum(reply, true);
    this.requested = this.GetGuideNum();
  }

  private takeGuideNum({ ok, guideNum }: GuideResponse, runsUnlessFinished: boolean) {
    if (ok !== OK_DEFAULT) return;
    const isFinished = guideNum === GuideConstants.FINISH;
    this.guidenum.value = guideNum;
    this.isguid = runsUnlessFinished && !isFinished;
    if (isFinished) gameNet.emit(eventType.setFastMissionArrow);
  }

  private reset() {
    this.stopWatching?.();
    this.isguid = false;
    this.isguidTwo = false;
    this.isTempGuide = true;
    this.requested = 0;
    this.index = 0;
  }
}
