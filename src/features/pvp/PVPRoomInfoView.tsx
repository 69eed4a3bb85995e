/*
 * Follows a duel room from entry until the battle starts or the player leaves. Server pushes
 * replace the room on show, while the player's own steps go out as requests. Heroes are picked
 * first and sent by enterBattle(), and the owner can start once he has heroes and the member is
 * ready. A refusal takes back the state that its request had set, so the step can be repeated.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { pickHeroesFor } from '@/game/missions/launch';
import { Mission } from '@/game/missions/Mission';
import { fiefInView, getHeroIds } from '@/game/missions/orders';
import { PVPBattleMission } from '@/game/missions/PVPBattleMission';
import { Player } from '@/game/player/Player';
import { WeatherManager } from '@/game/WeatherManager';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import {
  GeneralConstants,
  type HeroBean,
  LegionConstants,
  NetConst,
  PvpRoomBean,
  type PvpRoomUpdate,
  present,
} from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Column, Label, Picture, toastRefusal, Window } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import css from './pvp.module.css';
import { RoomSide } from './RoomSide';
import { isReady, terrainPicture } from './rooms';

const t = texts('ui-pvp');
const fight = texts('ui-fight');

const ownId = () => Player.instance.getBean().playerId;

/** Where two players meet: the owner attacks, the member defends. */
export class PVPRoomInfoView extends BaseView<PvpRoomBean> {
  private readonly pvpRoomBean = signal(PvpRoomBean.create({}));
  /**
   * Chosen on this client and passed to both sides as a draft. For the owner, a list that isn't
   * empty also means that his choice is made.
   */
  private readonly herobeans = signal<readonly HeroBean[]>([]);
  /** How far the player's own heroes have come on their way into the battle. */
  private readonly entry = signal<'open' | 'sent' | 'accepted'>('open');
  /**
   * Comes with the room and is replaced by every battle update, so enterBattle() sends the latest
   * one.
   */
  private pvpBattleId = 0;
  private isRoomOwner = false;
  /** The member is ready. */
  private isPrepare = false;
  /**
   * Set when the start is requested and cleared only by a refusal, so an accepted start can't be
   * sent twice.
   */
  private isStart = false;
  private isStartTroop = false;
  /** The player is leaving of his own accord. */
  private exitFlag = false;

  override init() {
    this.on(NetConst.PvpRoomUpdate, (update) => this.takeRoom(update));
    this.on(NetConst.PvpBattleUpdate, ({ battleId, troopConfigEnd }) => {
      // Latches: once an update without troopConfigEnd has come, later ones can't set it back.
      this.isStartTroop ||= !troopConfigEnd;
      this.pvpBattleId = battleId;
    });
  }

  override open(room: PvpRoomBean) {
    this.pvpBattleId = room.battleId;
    // The role is settled on opening, and later pushes don't change it.
    this.isRoomOwner = room.roomCreaterId === ownId();
    this.isPrepare = isReady(room.defends?.[0]);
    this.pvpRoomBean.value = room;
  }

  override render() {
    const { attacks, defends, roomCreaterId, terrainId } = this.pvpRoomBean.value;
    const weather = WeatherManager.instance.getweather();
    const shared = { ownerId: roomCreaterId, draft: { playerId: ownId(), heroes: this.herobeans.value } };
    return (
      <Window title="竞技房间" size="full" footer={this.renderButtons()} onClose={() => this.leave()}>
        <ScenicPlate scenery={terrainPicture(terrainId)} grow row padding={36}>
          <RoomSide side="attack" players={present(attacks)} {...shared} />
          <Column width={260} align="center" justify="center">
            <Label title color="var(--pale-gold)" class={css.versus} outlined>
              战
            </Label>
            <Picture src={AssetConst.getWeatherUrl(weather)} size={84} round />
            <Label name="txt_weather" bold outlined>
              天气：<Label color="#ebc80e">{fight.maybe(`weather.${weather}`)}</Label>
            </Label>
          </Column>
          <RoomSide side="defend" players={present(defends)} {...shared} />
        </ScenicPlate>
      </Window>
    );
  }

  private renderButtons() {
    const entry = this.entry.value;
    const isAlone = !this.pvpRoomBean.value.defends;
    return (
      <>
        <Button name="btn_peibing" kind="lacquer" disabled={entry === 'accepted'} onClick={() => this.pickHeroes()}>
          配 兵
        </Button>
        {this.isRoomOwner ? (
          <>
            <Button name="btn_begin" disabled={isAlone} onClick={() => this.begin()}>
              开 始
            </Button>
            <Button name="btn_out" kind="dark" disabled={isAlone} onClick={() => this.kick()}>
              踢 除
            </Button>
          </>
        ) : (
          <Button name="btn_ready" disabled={entry !== 'open'} onClick={() => this.ready()}>
            准 备
          </Button>
        )}
      </>
    );
  }

  /** The list of rooms beneath follows the answer. */
  override onClose() {
    super.onClose();
    request.pvpBattle_getPvpRoomInfoList(1, LegionConstants.PVPAGESIZE);
  }

  private get hasHeroes(): boolean {
    return this.herobeans.value.length > 0;
  }

  private pickHeroes() {
    // The owner is bound as soon as he has picked, because his heroes are sent at once. A member
    // can change his until he is ready.
    if (this.isRoomOwner ? this.hasHeroes : this.isPrepare) this.showMsg('已准备就绪，不得更改配兵');
    else pickHeroesFor(new PVPBattleMission((heroes) => this.takeHeroes(heroes)));
  }

  /** An owner's heroes are sent at once, and a member's when he is ready. */
  private takeHeroes(heroes: readonly HeroBean[]) {
    this.herobeans.value = heroes;
    // If the view is no longer shown when the picker answers, the heroes are kept here but not
    // sent.
    if (this.isRoomOwner && this.shown) this.enterBattle();
  }

  private ready() {
    if (!this.hasHeroes) this.showMsg(t('请先配兵'));
    else if (!this.isPrepare) this.enterBattle();
  }

  /**
   * Moves entry from open to sent and then to accepted, or back to open on a refusal. The member's
   * ready button works only while it is open, and the pick button until it is accepted.
   */
  private enterBattle() {
    this.entry.value = 'sent';
    const heroIds = getHeroIds(this.herobeans.value);
    ask(
      request.pvpBattle_joinPvpBattle(this.pvpBattleId, this.isRoomOwner, fiefInView(), heroIds),
      () => {
        this.entry.value = 'accepted';
        this.showMsg(BattleInfo.getActionDoneName(Mission.MISSION_PVP_BATTLE));
      },
      (reply) => {
        toastRefusal(reply);
        this.entry.value = 'open';
        // The owner has no ready button, so picking again is his way to resend, and pickHeroes()
        // allows that only with an empty list. A member keeps his heroes and presses 准备 again.
        if (this.isRoomOwner) this.herobeans.value = [];
      },
    );
  }

  private begin() {
    if (!this.hasHeroes) return this.showMsg(t('请先配兵'));
    if (!this.isPrepare) return this.showMsg(t('玩家未准备'));
    if (this.isStart) return;
    this.isStart = true;
    ask(request.pvpBattle_startPvpBattle(LegionConstants.ONEVSONE), undefined, (reply) => {
      toastRefusal(reply);
      this.isStart = false;
    });
  }

  private kick() {
    const { id, defends } = this.pvpRoomBean.value;
    // Read before the question is asked, so the answer concerns the player whom the question
    // names.
    const member = defends?.[0];
    if (!member) return;
    this.confirm(t('踢出成员', { playername: member.playerName }), () =>
      ask(request.pvpBattle_rejectPvpJoiner(id, member.playerId)),
    );
  }

  private leave() {
    const cancel = () => {
      // Set before the request goes out, because the push about the removal may arrive ahead of
      // the reply and would otherwise be reported as a kick.
      this.exitFlag = true;
      ask(
        request.pvpBattle_cancelPvpRoom(this.pvpRoomBean.value.id),
        () => this.depart(),
        (reply) => {
          toastRefusal(reply);
          // He is staying after all, so a later removal is again somebody else's doing.
          this.exitFlag = false;
        },
      );
    };
    if (this.isStartTroop) this.showMsg(t('战局无法退出'));
    // The owner and a ready member are asked first, while a member who isn't ready leaves at once.
    if (this.isRoomOwner) this.confirm(t('房主退出'), cancel);
    else if (this.isPrepare) this.confirm(t('成员退出'), cancel);
    else cancel();
  }

  private takeRoom({ bean, updateType }: PvpRoomUpdate) {
    // A push without a room empties both sides but keeps the rest, above all the id: room 9 stays
    // room 9, so leave() can still cancel it.
    const room = bean ?? PvpRoomBean.create({ ...this.pvpRoomBean.value, attacks: undefined, defends: undefined });
    this.pvpRoomBean.value = room;
    // An update can make the member ready but never takes it back. Only a removal does that.
    if (updateType === GeneralConstants.UPDATE_CHANGE_TYPE) this.isPrepare ||= isReady(room.defends?.[0]);
    else if (updateType === GeneralConstants.REMOVE_CHANGE_TYPE) this.followRemoval(room);
    else if (updateType === GeneralConstants.REMOVE_TIME_CHANGE_TYPE) this.depart();
  }

  private followRemoval({ attacks, defends }: PvpRoomBean) {
    // Whoever was removed, the readiness is void. The owner stays and waits for another member.
    this.isPrepare = false;
    if (this.isRoomOwner) return;
    FieldManager.instance.reloadHeroes();
    const isOut = present(defends).length === 0;
    // Tested before the member's own absence, so a push that empties both sides counts as the room
    // being dissolved. With the owner still there and no defender, exitFlag decides: set, the view
    // closes silently, and unset, he is told that he was kicked.
    if (present(attacks).length === 0) this.closeWith('房间解散');
    else if (isOut && this.exitFlag) this.onClose();
    else if (isOut) this.closeWith('被踢出房间');
  }

  private closeWith(reason: string) {
    this.showMsg(t(reason));
    this.onClose();
  }

  /**
   * Shared by an accepted departure and a room that has ended, for the owner as well as the
   * member, and it gives no reason.
   */
  private depart() {
    FieldManager.instance.reloadHeroes();
    this.onClose();
  }
}
