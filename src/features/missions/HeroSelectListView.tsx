/*
 * Lets the player choose heroes and hands them to the mission's `submit`. The mission and the
 * ordered ids live in signals that drive the drawing, while the heroes themselves are looked up
 * from the ids when needed. `attack` sets `isStart` and the global battle flag; the reply comes
 * back to `settle`, which unlocks the picker and either closes it or ends the battle state. The
 * rules of choosing come from the `choice` module, and the last choice is kept in `UserData`.
 */
import { signal } from '@preact/signals';
import { endBattle } from '@/game/battle/endBattle';
import { FieldManager } from '@/game/fief/FieldManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import type { Mission } from '@/game/missions/Mission';
import { UserData } from '@/game/player/UserData';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type AddBattleTroopsResponse, type HeroBean, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, guide, Label, MainConst, Row, Spacer, Window } from '@/ui';
import { type ChoiceChange, chooseFormation, MAX_HEROES, obstacleTo, restoreChoice, toggleHero } from './choice';
import { FighterGrid } from './FighterGrid';
import { FormationBar } from './FormationBar';
import { MarchTime } from './MarchTime';

const t = texts('ui-battle');
const formations = FormationManager.instance;

/** What came of a refill, as a key of "ui-battle". */
function refillNotice(heroes: readonly HeroBean[], troopAdds: AddBattleTroopsResponse['troopAdds']): string {
  if (!troopAdds) return '未配置将领';
  if (troopAdds.length > 0) return 'battle_fighter_list.补给成功';
  // Nothing was added: either somebody still lacks troops and there were none to give, or all were
  // full already.
  const isLacking = heroes.some((hero) => hero.currTroop < HeroUtil.getMaxTroop(hero));
  return isLacking ? 'battle_fighter_list.没有补给' : 'battle_fighter_list.已补满';
}

/** Picks the heroes; the mission decides what they are sent to do. */
export class HeroSelectListView extends BaseView<{ mission: Mission }> {
  private readonly mission = signal<Mission | undefined>(undefined);
  private readonly chosenIds = signal<readonly number[]>([]);
  /** From submitting the mission until its reply. */
  private isStart = false;

  override init() {
    // An update can make a chosen hero busy, so the current choice is filtered again.
    this.on(NetConst.HeroUpdate, () => this.updateList(this.chosenIds.value));
  }

  override open({ mission }: { mission: Mission }) {
    this.mission.value = mission;
    // This must precede `updateList`, which does nothing while a submission is pending. An earlier
    // mission may still be waiting for its reply.
    this.isStart = false;
    this.updateList(UserData.getSelectAry());
  }

  override onClose() {
    super.onClose();
    // Needed here too because a player can leave before the reply, and `settle` then returns
    // without ending the battle state.
    endBattle();
  }

  override render() {
    const mission = this.mission.value;
    const chosen = this.chosen;
    const tabs = <FormationBar target={mission?.getTargetName()} onPick={(number) => this.takeFormation(number)} />;
    const footer = (
      <Row grow align="center" gap={32}>
        <MarchTime seconds={mission?.getMarchSecondsNew(chosen) ?? 0} />
        <Label tone={chosen.length > 0 ? 'green' : 'dim'}>{`已选武将 ${chosen.length}/${MAX_HEROES}`}</Label>
        <Spacer />
        <Button name="btn_refill" kind="lacquer" onClick={() => this.refill()}>
          一键补兵
        </Button>
        <Button name="btn_attack" onClick={() => this.attack()}>
          进 攻
        </Button>
      </Row>
    );
    return (
      <Window
        title="出征"
        size="large"
        width={1700}
        height={940}
        tabs={tabs}
        footer={footer}
        onClose={() => this.onClose()}
      >
        <FighterGrid
          heroes={formations.getPlacedHeroes()}
          chosenIds={this.chosenIds.value}
          onSelect={(hero) => this.toggle(hero)}
        />
      </Window>
    );
  }

  private get chosen(): HeroBean[] {
    // Keeps the order of choosing and drops ids without a hero: [2, 9, 1] gives heroes 2 and 1 if
    // 9 is not found.
    return this.chosenIds.value.flatMap((id) => FieldManager.instance.getHeroBean(id) ?? []);
  }

  private updateList(ids: readonly number[]) {
    // An update that arrives before the reply may mark the sent heroes busy, and filtering now
    // would drop them.
    if (this.isStart) return;
    const heroes = formations.getPlacedHeroes();
    // While the tutorial runs, the choice is emptied instead of restored.
    this.chosenIds.value = guide.running ? [] : restoreChoice(ids, heroes);
    this.report('rows', heroes);
  }

  private change({ ids, notice }: ChoiceChange, formation?: number) {
    if (notice) this.showMsg(t(notice, { id: formation }));
    // Without `ids` the present choice stays, so a mere notice changes nothing. An empty list does
    // clear it.
    if (ids) this.chosenIds.value = ids;
  }

  private toggle(hero: HeroBean) {
    this.change(toggleHero(this.chosenIds.value, hero));
    // Saved after the change, because `chosen` reads the signal that `change` has just written.
    UserData.saveSelectAry(this.chosen);
  }

  private takeFormation(number: number) {
    if (this.isStart) return;
    const memberIds = formations.getDeHeroOfcol(number).map(({ id }) => id);
    const change = chooseFormation(memberIds, formations.getPlacedHeroes());
    this.change(change, number);
    // A formation that yields nobody must not overwrite the stored choice.
    if (change.ids) UserData.saveSelectAry(this.chosen);
  }

  private attack() {
    const mission = this.mission.value;
    if (!mission) return;
    if (this.isStart) return this.showMsg('出征尚无回音，请稍候');
    const obstacle = obstacleTo(this.chosen);
    if (obstacle) return this.showMsg(t(obstacle));
    // Set before `submit`, so that a second press meets the guard above and no second request goes
    // out.
    this.isStart = true;
    MainConst.isJoinBattleView = true;
    // The callback holds on to this mission, so that `settle` can tell whether the picker has
    // since turned to another.
    mission.submit(this.chosen, (accepted) => this.settle(mission, accepted));
  }

  /** Returns whether the player has waited for the outcome, rather than left or turned to another mission. */
  private settle(mission: Mission, accepted: boolean): boolean {
    // A late reply must neither close nor unlock a picker that now serves another mission. False
    // tells the mission that nobody waited.
    if (!this.shown || this.mission.value !== mission) return false;
    this.isStart = false;
    // `onClose` ends the battle state itself, so only a refusal has to do it separately.
    if (accepted) this.onClose();
    else endBattle();
    return true;
  }

  private refill() {
    if (this.isStart) return;
    const heroes = this.chosen;
    if (heroes.length === 0) return this.showMsg(t('未配置将领'));
    // Each id is followed by a comma, the last one included: 3 and 7 become "3,7,".
    const ids = heroes.map(({ id }) => `${id},`).join('');
    ask(request.battle_addBattleTroops(FieldData.instance.lastId.value, ids), ({ troopAdds }) => {
      this.showMsg(t(refillNotice(heroes, troopAdds)));
    });
  }
}
