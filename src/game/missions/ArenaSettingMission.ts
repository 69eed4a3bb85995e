/*
 * Submits a line-up for the arena under a title given by the caller, and reports success in a
 * dialog.
 */
import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import { DialogCtrl } from '@/ui';
import { Mission } from './Mission';
import { getHeroIds } from './orders';

/** Names the heroes who defend the player's place in the arena. */
export class ArenaSettingMission extends Mission {
  constructor(title: string) {
    super(Mission.MISSION_ARENA_SETTING, { name: title });
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.athletics_chooseBattleHeros(getHeroIds(heroes));
  }

  /**
   * Replaces the plain message of the base class. Mission calls it on acceptance, provided that no
   * battle report was played.
   */
  protected override announce(tip: string) {
    DialogCtrl.instance.showInfoDialog(tip);
  }
}
