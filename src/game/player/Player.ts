import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { mayAnnounce } from '@/game/mayAnnounce';
import { onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { serverNow } from '@/game/TimeManager';
import { gameNet, request } from '@/net';
import {
  type HeroUpLevelBean,
  NetConst,
  OpenFunctionType,
  type PlayerInfoBean,
  type PlayerInfoUpdate,
  present,
} from '@/protocol';
import type { OpenFunction } from '@/rules/openfunction';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { askQuietly, DialogConst, DialogCtrl, MainConst, openDialog } from '@/ui';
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

  private readonly canChangeName = playerState(false);
  private readonly itemChangeName = playerState<number | undefined>(undefined);
  private readonly upLevelDataList = playerState<readonly HeroUpLevelBean[]>([]);
  private readonly pendingLevelUp = playerState<{ oldlevel: number; nowlevel: number } | undefined>(undefined);

  init() {
    onSnapshot(this, ({ playerInfo, changeName }) => {
      playerRecord.value = playerInfo;
      this.canChangeName.value = changeName;
    });
    gameNet.on(NetConst.PlayerInfoUpdate, (push) => this.takeRecord(push), this);
    gameNet.follow(NetConst.User_changePlayerName_Reader, () => this.noteRename(), this);
    gameNet.follow(
      NetConst.Hero_getHeroUpLevelData_Reader,
      ({ list }) => (this.upLevelDataList.value = present(list)),
      this,
    );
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
    this.itemChangeName.value = marker;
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
    const levels = this.pendingLevelUp.value;
    if (!levels || !mayAnnounce()) return;
    this.pendingLevelUp.value = undefined;
    openDialog(DialogConst.UpLevelDialog, levels);
  }

  /** Asks what happened since the player left. The sign-in calendar follows the report, or comes in its place. */
  reportAbsence() {
    askQuietly(request.hero_getOffLine(), ({ oldbean, time }) => {
      const wasLong = time !== 0 && serverNow() - time > OFFLINE_REPORT_MS;
      if (oldbean && wasLong) openDialog(DialogConst.OffLineDialog, { oldbean, time });
      else DailySignInManager.instance.remind();
    });
  }

  private noteRename() {
    if (this.itemChangeName.value === FREE_RENAME) this.canChangeName.value = false;
  }

  private takeRecord({ playerInfo }: PlayerInfoUpdate) {
    if (!playerInfo) return;
    const oldlevel = this.getBean().level;
    playerRecord.value = playerInfo;
    const isFirst = oldlevel === 0;
    if (isFirst || playerInfo.level <= oldlevel) return;
    this.pendingLevelUp.value = { oldlevel, nowlevel: playerInfo.level };
    if (!MainConst.isJoinBattleView) this.showUpLvDialog();
    reportToHost(playerInfo);
  }
}
