import { Player } from '@/game/player/Player';
import { onOtherPlayer } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { eventType, type GuideResponse, LocalStorageName, NetConst } from '@/protocol';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { askQuietly, guide, type StageRect, toastRefusal } from '@/ui';
import { guideOverlay } from './guideOverlay';
import { watchHint } from './watchHint';

const storage = CustomLocalStorage.instance;

/** How far the tutorial has come, and the go-to hints that follow it. */
export class GuideManager {
  static readonly instance = new GuideManager();

  /** Which tab, stage or kind the running go-to is after. */
  gid: number | null = 0;
  g_nostr: number | undefined;
  /** False while a chapter is held: the next one is saved already, but must wait for the player. */
  readonly isTempGuide = playerState(true);

  private readonly guidenum = playerState(0);
  /** The last number that the server was to save. The device remembers it until the server has it. */
  private readonly requested = playerState(0);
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

  init() {
    onOtherPlayer(this, () => this.reset());
    gameNet.follow(NetConst.User_getGuideNum_Reader, (reply) => this.takeSavedNum(reply), this);
    gameNet.follow(NetConst.User_setGuideNum_Reader, (reply) => this.takeGuideNum(reply), this);
  }

  user_getGuideNum() {
    return request.user_getGuideNum();
  }

  /** Only the reply changes the number; until it comes, every touch is blocked. The server never hears a lower one. */
  user_setGuideNum(guideNum: number) {
    this.setClose();
    if (guideNum <= this.requested.peek()) return;
    this.requested.value = guideNum;
    storage.SaveAccountData(LocalStorageName.GuideNum, String(guideNum));
    this.save();
  }

  /** Tells the server how far the player has come, unless it knows. */
  save() {
    const refused = (reply: GuideResponse) => this.isguid && toastRefusal(reply);
    if (!this.isSaved) askQuietly(request.user_setGuideNum(this.requested.peek()), undefined, refused);
  }

  user_setGuideNoStr(value: number) {
    this.g_nostr = value;
    request.user_setGuideNoStr(value);
  }

  /** The chapter that the server last confirmed. */
  GetGuideNum(): number {
    return this.guidenum.value;
  }

  /** Whether the server is known to have the last number. */
  get isSaved(): boolean {
    return this.requested.value <= this.guidenum.value;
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
    // The tutorial has held it back.
    Player.instance.showUpLvDialog();
  }

  private takeSavedNum(reply: GuideResponse) {
    this.requested.value = Math.max(reply.guideNum, Number(storage.GetAccountData(LocalStorageName.GuideNum) ?? 0));
    this.isguid = this.requested.value !== GuideConstants.FINISH;
    this.takeGuideNum(reply);
  }

  private takeGuideNum({ guideNum }: GuideResponse) {
    this.guidenum.value = guideNum;
    if (this.isSaved) storage.SaveAccountData(LocalStorageName.GuideNum, '');
    if (guideNum !== GuideConstants.FINISH) return;
    this.isguid = false;
    gameNet.emit(eventType.setFastMissionArrow);
  }

  private reset() {
    this.stopWatching?.();
    this.isguid = false;
    this.isguidTwo = false;
    this.index = 0;
  }
}
