import { signal } from '@preact/signals';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { mayAnnounce } from '@/game/mayAnnounce';
import { onOtherPlayer, onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import {
  type HeroUpLevelBean,
  type HeroUpLevelResponse,
  NetConst,
  type OffLinkResponse,
  OK_DEFAULT,
  OpenFunctionType,
  PlayerInfoBean,
  type PlayerInfoUpdate,
  present,
} from '@/protocol';
import type { OpenFunction } from '@/rules/openfunction';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { DialogConst, DialogCtrl, MainConst, openDialog, toastRefusal } from '@/ui';
import { lockText } from './lockText';
import { reportToHost } from './reportToHost';

/** The marker of a rename that is paid with no item. */
const FREE_RENAME = 0;
/** A shorter absence is not worth a report. */
const OFFLINE_REPORT_MS = 600_000;

const getOpenFunction = (id: string) => JsonLoad.instance.getData('openfunction')?.[id];

function isOpen({ openType, openValue }: OpenFunction): boolean {
  if (openType === OpenFunctionType.HallLevel) return FieldData.instance.getHallLevel() >= openValue;
  return PractiseManager.instance.getPlayerBean().maxExerId > openValue;
}

/** The player's record, and which features he has unlocked. */
export class Player {
  static readonly instance = new Player();

  private readonly canChangeName = signal(false);
  private readonly upLevelDataList = signal<readonly HeroUpLevelBean[]>([]);
  private itemChangeName: number | undefined;
  private pendingLevelUp: { oldlevel: number; nowlevel: number } | undefined;

  init() {
    onOtherPlayer(this, () => {
      this.pendingLevelUp = undefined;
      playerRecord.value = PlayerInfoBean.create();
    });
    onSnapshot(this, ({ playerInfo, changeName }) => {
      playerRecord.value = playerInfo;
      this.canChangeName.value = changeName;
    });
    gameNet.on(NetConst.PlayerInfoUpdate, (push) => this.takeRecord(push), this);
    gameNet.on(NetConst.User_changePlayerName_Reader, ({ ok }) => this.noteRename(ok), this);
    gameNet.on(NetConst.Hero_getHeroUpLevelData_Reader, (reply) => this.takeLevelData(reply), this);
    gameNet.on(NetConst.Hero_getOffLine_Reader, (reply) => this.reportAbsence(reply), this);
  }

  getBean(): PlayerInfoBean {
    return playerRecord.value;
  }

  /** One rename is free; true until it is used. */
  isCanChangeName(): boolean {
    return this.canChangeName.value;
  }

  /** How the next rename is paid, since its reply does not say: 0 is the free one. */
  useItemChangeName(marker: number) {
    this.itemChangeName = marker;
  }

  getPlayerUpLevelAwardOfLevel(level: number): HeroUpLevelBean | undefined {
    return this.upLevelDataList.value.find((entry) => entry.level === level);
  }

  /** Whether a feature (`OpenFunctionId`) is unlocked. If not, `prompt` says why and offers the way there. */
  IsFunctionalOpenOfid(id: string, prompt = true): boolean {
    const entry = getOpenFunction(id);
    if (!entry || isOpen(entry)) return true;
    if (prompt) {
      DialogCtrl.instance.showMsg(lockText(entry));
      openDialog(DialogConst.GoDialog, entry);
    }
    return false;
  }

  /** What unlocks a feature, as written on its locked control. */
  getFunctionalDes(id: string): string {
    const entry = getOpenFunction(id);
    return entry ? lockText(entry, '') : '';
  }

  /** Shows the last level gained, unless it has been shown or must still wait. */
  showUpLvDialog() {
    const levels = this.pendingLevelUp;
    if (!levels || !mayAnnounce()) return;
    this.pendingLevelUp = undefined;
    openDialog(DialogConst.UpLevelDialog, levels);
  }

  private takeRecord({ playerInfo }: PlayerInfoUpdate) {
    if (!playerInfo) return;
    const oldlevel = this.getBean().level;
    playerRecord.value = playerInfo;
    const isFirst = oldlevel === 0;
    if (isFirst || playerInfo.level <= oldlevel) return;
    this.pendingLevelUp = { oldlevel, nowlevel: playerInfo.level };
    if (!MainConst.isJoinBattleView) this.showUpLvDialog();
    reportToHost(playerInfo);
  }

  private noteRename(result: number) {
    if (result === OK_DEFAULT && this.itemChangeName === FREE_RENAME) this.canChangeName.value = false;
  }

  private takeLevelData(reply: HeroUpLevelResponse) {
    if (reply.ok === OK_DEFAULT) this.upLevelDataList.value = present(reply.list);
    else toastRefusal(reply);
  }

  private reportAbsence(reply: OffLinkResponse) {
    if (reply.ok !== OK_DEFAULT) return toastRefusal(reply);
    const { oldbean, time } = reply;
    const wasLong = time !== 0 && serverNow() - time > OFFLINE_REPORT_MS;
    if (oldbean && wasLong) openDialog(DialogConst.OffLineDialog, { oldbean, time });
    else request.quest_getSignRes();
  }
}
