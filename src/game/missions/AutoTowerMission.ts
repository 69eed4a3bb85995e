/*
 * Climbs the tower in two requests: submit first asks for the grant, and the base class sends the
 * heroes only once that has succeeded. A refusal of either request ends in settle(false).
 */
import { request } from '@/net';
import type { HeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { ask } from '@/ui';
import { type Defences, Mission, type Settle } from './Mission';
import { fiefInView, getHeroIds } from './orders';

/** The automatic climb of the tower. It is first granted, and only then told its heroes. */
export class AutoTowerMission extends Mission {
  private battleHeroBeans: readonly HeroBean[] = [];

  constructor(defences: Defences = []) {
    super(Mission.MISSION_AUTO_TOWER, { name: BattleInfo.getActionName(Mission.MISSION_AUTO_TOWER), defences });
  }

  override submit(heroes: readonly HeroBean[], settle: Settle) {
    // Kept before the grant is asked for, so getBattleHeros names the latest choice even if the
    // server refuses.
    this.battleHeroBeans = heroes;
    // An arrow function, because super can't be reached from an ordinary nested function.
    const climb = () => super.submit(heroes, settle);
    ask(request.tower_starAuto(), climb, (reply) => this.refuse(reply, settle));
  }

  protected override send(heroes: readonly HeroBean[]) {
    return request.tower_autoAttack(fiefInView(), getHeroIds(heroes));
  }

  getBattleHeros(): readonly HeroBean[] {
    return this.battleHeroBeans;
  }
}
