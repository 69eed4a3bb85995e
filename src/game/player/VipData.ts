import { onSnapshot } from '@/game/snapshot';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { NetConst, PlayerVipInfo, present, type VipInfoBean } from '@/protocol';

const LEVELS_PER_HERO_PLACE = 5;
const MAX_PLACES_FROM_LEVEL = 20;

/** What the player has paid, and what that saves him. */
export class VipData {
  static readonly instance = new VipData();

  private readonly info = playerState(PlayerVipInfo.create({}));
  /** The player's level when `info` arrived: its `maxHeroCount` includes the places of that level. */
  private loginCurrentLevel = 0;

  init() {
    onSnapshot(this, ({ vipInfo, playerInfo }) => this.take(vipInfo, playerInfo.level));
    gameNet.on(
      NetConst.PlayerVipUpdate,
      ({ vipInfo }) => vipInfo && this.take(vipInfo, playerRecord.value.level),
      this,
    );
  }

  getLevel(): number {
    return this.info.value.vipLevel;
  }

  getCurrentGold(): number {
    return this.info.value.currPayGold;
  }

  /** A total, like `getCurrentGold`, and not what is still missing. */
  getNextGold(): number {
    return this.info.value.needPayGold;
  }

  getVips(): VipInfoBean[] {
    return present(this.info.value.vipInfos);
  }

  getCureFund(): number {
    return this.info.value.vipCureFundParam;
  }

  getPersuadeHeroPercent(): number {
    return this.info.value.persuadeHeroPercent;
  }

  getLowerHireTroopPercent(): number {
    return this.privileges()?.lowerHireTroopPercent ?? 0;
  }

  getLowerBuildingCdPercent(): number {
    return this.privileges()?.lowerBuildingCdPercent ?? 0;
  }

  getLowerTechCdPercent(): number {
    return this.privileges()?.lowerTechCdPercent ?? 0;
  }

  /** The hero places that the VIP level adds to those of the player's level. */
  getMaxHeroCount(): number {
    const fromLevel = Math.min(Math.ceil(this.loginCurrentLevel / LEVELS_PER_HERO_PLACE), MAX_PLACES_FROM_LEVEL);
    return Math.max(0, this.info.value.maxHeroCount - fromLevel);
  }

  private privileges(): VipInfoBean | undefined {
    return this.getVips().find((vip) => vip.level === this.getLevel());
  }

  private take(info: PlayerVipInfo | undefined, playerLevel: number) {
    this.loginCurrentLevel = playerLevel;
    this.info.value = info ?? PlayerVipInfo.create({});
  }
}
