import { signal } from '@preact/signals';
import { App } from '@/game/App';
import { endBattle } from '@/game/battle/endBattle';
import { FieldManager } from '@/game/fief/FieldManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { AutoTowerMission } from '@/game/missions/AutoTowerMission';
import type { Mission } from '@/game/missions/Mission';
import { UserData } from '@/game/player/UserData';
import { FieldData } from '@/game/state/FieldData';
import { gameNet, type Payload, type ReplyName, request } from '@/net';
import { type AddBattleTroopsResponse, eventType, type HeroBean, NetConst, present } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Button, closeView, guide, Label, PanelConst, Row, Spacer, toastRefusal, Window } from '@/ui';
import { type ChoiceChange, chooseFormation, MAX_HEROES, obstacleTo, restoreChoice, toggleHero } from './choice';
import { FighterGrid } from './FighterGrid';
import { FormationBar } from './FormationBar';
import { MarchTime } from './MarchTime';

const t = texts('ui-battle');
const city = texts('ui-city');
const formations = FormationManager.instance;

const REPORT_REPLIES = [
  NetConst.Exer_attack_Reader,
  NetConst.Building_attack_Reader,
  NetConst.Battle_attackFlat_Reader,
  NetConst.Sweep_attack_Reader,
  NetConst.Hero_mypUpLevel_Reader,
  NetConst.Hero_unLockHero_Reader,
];
const CHALLENGE_REPLIES = [NetConst.Athletics_attack_Reader, NetConst.Nation_attack_Reader];
const ORDER_REPLIES = [
  NetConst.Battle_attackMapPoint_Reader,
  NetConst.Battle_attackListNpc_Reader,
  NetConst.Battle_joinBattle_Reader,
  NetConst.Pvp_joinPvpBattle_Reader,
  NetConst.Legion_joinLegionBattle_Reader,
  NetConst.Nation_chooseBattleHeros_Reader,
];

const replay = (pieces: readonly (string | undefined)[] | undefined) =>
  App.instance.showFight(present(pieces).join(''));

/** Picks the heroes; the mission decides what they are sent to do. */
export class HeroSelectListView extends BaseView<{ mission: Mission }> {
  private readonly mission = signal<Mission | undefined>(undefined);
  private readonly chosenIds = signal<readonly number[]>([]);
  /** From submitting the mission until its reply. */
  private isStart = false;

  override init() {
    for (const event of REPORT_REPLIES) this.onOutcome(event, ({ contents }) => replay(contents));
    for (const event of CHALLENGE_REPLIES) this.onOutcome(event, (reply) => replay(reply.battleReportContent));
    for (const event of ORDER_REPLIES) this.onOutcome(event, () => this.showDoneTip());
    this.onOutcome(NetConst.Athletics_chooseBattleHeros_Reader, () => {
      this.showInfoDialog(this.mission.value?.getActionDoneTip());
    });
    this.onOutcome(NetConst.Hero_defendCity_Reader, () => {
      this.showMsg(city('city_info.驻防成功提示', { city: this.mission.value?.getTargetName() }));
    });
    this.onOutcome(NetConst.Hero_send_Reader, () => this.showMsg(city('city_info.派遣成功')));
    this.onOutcome(NetConst.Battle_attackFief_Reader, () => {
      this.showDoneTip();
      gameNet.emit(eventType.attackfief);
    });
    this.onOutcome(NetConst.Battle_revengeFief_Reader, () => {
      this.showDoneTip();
      gameNet.emit(eventType.openditu);
      closeView(PanelConst.MailView);
    });
    this.onSuccess(
      NetConst.Tower_attack_Reader,
      ({ battleReport }) => (battleReport ? this.finish(() => replay(battleReport)) : this.stopWaiting()),
      this.onRefused,
    );
    this.onSuccess(NetConst.Tower_starAuto_Reader, () => this.climbTower(), this.onRefused);
    this.onOutcome(NetConst.Tower_autoAttack_Reader, ({ battleReport }) =>
      battleReport ? replay(battleReport) : this.showDoneTip(),
    );
    this.on(eventType.PVPBattleMission_PEIBING, () => {
      this.removeLoading();
      this.showDoneTip();
      this.onClose();
    });
    this.onSuccess(NetConst.Battle_addBattleTroops_Reader, (reply) => this.onRefilled(reply));
    this.on(NetConst.HeroUpdate, () => this.updateList());
  }

  override open({ mission }: { mission: Mission }) {
    this.mission.value = mission;
    this.updateList();
  }

  override onClose() {
    this.stopWaiting();
    super.onClose();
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
    return this.chosenIds.value.flatMap((id) => FieldManager.instance.getHeroBean(id) ?? []);
  }

  private updateList() {
    if (this.isStart) return;
    const heroes = formations.getPlacedHeroes();
    this.chosenIds.value = guide.running ? [] : restoreChoice(UserData.getSelectAry(), heroes);
    this.report('rows', heroes);
  }

  private change({ ids, notice }: ChoiceChange, formation?: number) {
    if (notice) this.showMsg(t(notice, { id: formation }));
    if (ids) this.chosenIds.value = ids;
  }

  private toggle(hero: HeroBean) {
    this.change(toggleHero(this.chosenIds.value, hero));
    UserData.saveSelectAry(this.chosen);
  }

  private takeFormation(number: number) {
    if (this.isStart) return;
    const members = formations.getPlacedHeroes().filter(({ id }) => formations.getColOfid(id)?.col === number);
    const change = chooseFormation(members);
    this.change(change, number);
    if (change.ids) UserData.saveSelectAry(this.chosen);
  }

  private attack() {
    if (this.isStart) return;
    const obstacle = obstacleTo(this.chosen);
    if (obstacle) return this.showMsg(t(obstacle));
    this.showLoading();
    this.mission.value?.submit(this.chosen);
    this.isStart = true;
  }

  private climbTower() {
    const mission = this.mission.value;
    if (!this.isStart || !(mission instanceof AutoTowerMission)) return;
    this.showLoading();
    mission.climb(FieldData.instance.lastId.value);
  }

  private refill() {
    if (this.isStart) return;
    if (this.chosen.length === 0) return this.showMsg(t('未配置将领'));
    this.showLoading();
    request.battle_addBattleTroops(FieldData.instance.lastId.value, this.chosen.map(({ id }) => `${id},`).join(''));
  }

  private onRefilled({ troopAdds }: AddBattleTroopsResponse) {
    if (!troopAdds) return this.showMsg(t('未配置将领'));
    if (troopAdds.length > 0) {
      this.showMsg(t('battle_fighter_list.补给成功'));
      return this.updateList();
    }
    const lacking = this.chosen.some((hero) => hero.currTroop < HeroUtil.getMaxTroop(hero));
    this.showMsg(t(lacking ? 'battle_fighter_list.没有补给' : 'battle_fighter_list.已补满'));
  }

  /** A success closes the picker; after a refusal the player may try again. */
  private onOutcome<Event extends ReplyName>(event: Event, succeeded: (reply: Payload<Event>) => void) {
    this.onSuccess(event, (reply) => this.finish(() => succeeded(reply)), this.onRefused);
  }

  private finish(announce: () => void) {
    this.isStart = false;
    announce();
    this.onClose();
  }

  private readonly onRefused: typeof toastRefusal = (reply) => {
    toastRefusal(reply);
    this.stopWaiting();
  };

  /** No replay will follow, so nothing may go on waiting for its end. */
  private stopWaiting() {
    if (!this.isStart) return;
    this.isStart = false;
    endBattle();
  }

  private showDoneTip() {
    this.showMsg(this.mission.value?.getActionDoneTip());
  }
}
