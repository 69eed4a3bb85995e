/*
 * Previews a mission's defenders and gains, then leads the player on to the hero picker or into a
 * battle already under way. `open` stores the target in a signal, `render` draws from it, and the
 * button hands that same target to `attack`. There the level is checked first and the contest
 * second, so only an uncontested target reaches the picker. For a contested tent the reply to a
 * request goes to `openStation`.
 */
import { signal } from '@preact/signals';
import { FieldMission } from '@/game/missions/FieldMission';
import { pickHeroesFor } from '@/game/missions/launch';
import type { Mission } from '@/game/missions/Mission';
import { Player } from '@/game/player/Player';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MapWindow } from '@/game/world/MapWindow';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { type BattleStationsResponse, FieldConstant, present } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Label, openView, PanelConst, Paper, Row, Window } from '@/ui';
import { Defenders } from './Defenders';
import { Yield } from './Yield';

const t = texts('ui_field');

/**
 * The element type admits undefined so that `includes` accepts the optional `filedtype`.
 */
const TENTS: readonly (number | undefined)[] = [FieldConstant.TENT1, FieldConstant.TENT2];

interface Target {
  mission: Mission;
  /** The kind of field, for a mission on the world map. */
  filedtype?: number;
}

/** A tent that others are already attacking is joined, not attacked afresh. */
const isContested = ({ mission, filedtype }: Target) =>
  mission instanceof FieldMission &&
  TENTS.includes(filedtype) &&
  MapWindow.isFieldWarSituation(mission.getX(), mission.getY());

/**
 * The level a player needs. It is 0 for missions off the world map and for fields without a known
 * drop, which leaves them without a level barrier.
 */
const levelFor = ({ mission, filedtype = 0 }: Target) =>
  mission instanceof FieldMission ? (MapResourceDrop.instance.getFieldDrop(filedtype)?.level ?? 0) : 0;

/** Who guards a target and what it yields, shown before any hero is committed. */
export class EnemyInfoResListView extends BaseView<Target> {
  private readonly target = signal<Target | undefined>(undefined);

  override open(target: Target) {
    this.target.value = target;
  }

  override render() {
    const target = this.target.value;
    if (!target) return null;
    const { mission } = target;
    const footer = (
      <Button name="btn_attack" icon="battle" onClick={() => this.attack(target)}>
        {t(isContested(target) ? 'field_resource.加入战局' : 'field_resource.进攻')}
      </Button>
    );
    return (
      <Window title={mission.getTargetName()} size="large" footer={footer} onClose={() => this.onClose()}>
        <Paper padding={18}>
          <Label align="center">{mission.getMissionInfo()}</Label>
        </Paper>
        <Row name="t_szdk01" grow>
          <Defenders defences={mission.getDefences()} />
          <Yield mission={mission} />
        </Row>
      </Window>
    );
  }

  /**
   * Whether the tent is contested is asked anew on the click, since the map may have changed after
   * the button was drawn.
   */
  private attack(target: Target) {
    const { mission } = target;
    const level = levelFor(target);
    if (Player.instance.getBean().level < level) {
      this.showMsg(t('field_resource.掠夺野地等级提示', { level }));
      this.report('refused');
    } else if (isContested(target)) {
      // The battle may be over by now.
      worldMap.current?.refresh();
      ask(request.battle_getMapPointBattles(mission.getX(), mission.getY()), (reply) => this.openStation(reply));
    } else if (pickHeroesFor(mission)) {
      // The preview closes only once `pickHeroesFor` has succeeded; otherwise it stays open and
      // reports the refusal.
      this.onClose();
    } else {
      this.report('refused');
    }
  }

  private openStation({ battleStations }: BattleStationsResponse) {
    // The reply may come after the player has closed the preview, and must not open a battle then.
    if (!this.shown) return;
    const [battleStation] = present(battleStations);
    if (!battleStation) return this.showMsg('此处的战斗已经结束');
    const { playerId, legionId } = Player.instance.getBean();
    const starter = battleStation.startPlayer;
    // Legion 0 means no legion. Without that test, two players who both have 0 would pass for
    // allies.
    const isOurs = starter?.playerId === playerId || (legionId !== 0 && starter?.legionId === legionId);
    // `isAim` is passed as true or undefined, not as false.
    openView(PanelConst.BattleInfoView, { battleStation, isAim: isOurs || undefined });
  }
}
