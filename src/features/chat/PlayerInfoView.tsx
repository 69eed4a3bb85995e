/*
 * Shows another player's card, with buttons to befriend, block or write to them. `open` puts its
 * arguments into signals, and `render` draws from those. Adding and deleting send a request first;
 * the local blacklist and the friend flag change only in the reply handler, so the buttons do not
 * swap before the server has answered.
 */
import { signal } from '@preact/signals';
import { NationInfo } from '@/game/nations/NationInfo';
import { RelationManager } from '@/game/relations/RelationManager';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { PlayerConstants, PlayerInfoBean } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Fact, Label, Paper, Picture, Row, Window } from '@/ui';
import { LordFigure } from '@/widgets/LordPortrait';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { startPrivateChat } from './contacts';

const t = texts('ui_relation');
const relations = RelationManager.instance;
const { RELATION_FRIENDS, RELATION_BLACKLIST } = PlayerConstants;

export interface PlayerInfoOpenArgs {
  readonly playerInfo: PlayerInfoBean;
  /**
   * Worked out by the opener. After that, the view changes its own copy when a friend is added or
   * deleted from this card.
   */
  readonly isMyFriend: boolean;
  /** The relation that the delete button ends. */
  readonly relation: number;
}

/**
 * Each row holds a name, a caption and a value. `as const` keeps the rows as tuples, so that
 * `render` can take them apart with the right types. A missing or empty legion name shows as 无.
 */
function factsOf(player: PlayerInfoBean) {
  return [
    ['txt_name', '君主：', player.playerName],
    ['txt_lv', '等级：', player.level],
    ['txt_nation', '国家：', NationInfo.instance.getName(player.nationId)],
    ['txt_nation_title', '国家官职：', player.titleName],
    ['txt_legion', '军团：', player.legionName || '无'],
    ['txt_honor', '声望：', player.honor],
    ['txt_prestige', '战功：', player.prestige],
  ] as const;
}

/** Another player's card. */
export class PlayerInfoView extends BaseView<PlayerInfoOpenArgs> {
  private readonly playerInfo = signal(PlayerInfoBean.create());
  private readonly isMyFriend = signal(false);
  /**
   * A plain field is enough, since nothing drawn depends on it: it is read when the delete button
   * is tapped.
   */
  private relation: number = RELATION_FRIENDS;

  override open({ playerInfo, isMyFriend, relation }: PlayerInfoOpenArgs) {
    this.playerInfo.value = playerInfo;
    this.isMyFriend.value = isMyFriend;
    this.relation = relation;
  }

  override render() {
    const player = this.playerInfo.value;
    return (
      <Window title="玩家信息" row footer={this.renderButtons()} onClose={() => this.onClose()}>
        <ScenicPlate scenery="scene/founding" vivid width={460} align="center" justify="center" gap={8}>
          <LordFigure iconId={player.iconId} width={350} height={446} fading />
          <Row gap={12}>
            <Picture src={AssetConst.getNationIconUrl(player.nationId)} size={64} />
            <Label title size="huge" tone="gold">
              {player.playerName}
            </Label>
          </Row>
        </ScenicPlate>
        <Paper grow padding={40} justify="between">
          {factsOf(player).map(([name, label, value]) => (
            <Fact key={name} name={name} label={label} spread>
              {value}
            </Fact>
          ))}
        </Paper>
      </Window>
    );
  }

  /**
   * The two pairs of buttons have different sources: the blacklist is looked up by name in
   * `RelationManager`, while friendship is the flag kept in this view.
   */
  private renderButtons() {
    return (
      <>
        {relations.isInBlackList(this.playerInfo.value.playerName) ? (
          <Button name="btn_removeBlack" kind="dark" onClick={() => this.delete(RELATION_BLACKLIST)}>
            移除黑名单
          </Button>
        ) : (
          <Button name="btn_black" kind="dark" onClick={() => this.add(RELATION_BLACKLIST)}>
            加入黑名单
          </Button>
        )}
        {this.isMyFriend.value ? (
          <Button name="btn_delete" kind="lacquer" onClick={() => this.delete(this.relation)}>
            删除好友
          </Button>
        ) : (
          <Button name="btn_add" kind="lacquer" onClick={() => this.add(RELATION_FRIENDS)}>
            添加好友
          </Button>
        )}
        <Button name="btn_chat" onClick={() => this.chat()}>
          私 聊
        </Button>
      </>
    );
  }

  private add(kind: number) {
    // Taken before the request goes out, so that the reply acts on the player it was sent for,
    // even if the card shows another by then.
    const player = this.playerInfo.value;
    const { playerName = '' } = player;
    ask(request.friends_addOrUpdatePlayerRelation(playerName, kind), () => {
      if (kind === RELATION_BLACKLIST) {
        relations.addToBlackList(playerName);
        this.showMsg(t('ui_relation.添加黑名单成功'));
      } else {
        this.markFriend(player, true);
        this.showMsg(t('ui_relation.添加好友成功'));
      }
    });
  }

  private delete(kind: number) {
    const player = this.playerInfo.value;
    // The request goes by id, but the local blacklist goes by name, so both are needed.
    const { playerId, playerName: name = '' } = player;
    ask(request.friends_deletePlayerRelation(playerId, kind), () => {
      if (kind === RELATION_BLACKLIST) {
        relations.removeFromBlackList(name);
        this.showMsg(t('ui_relation.移除黑名单成功', { name }));
      } else {
        // Ending any relation other than the blacklist clears the friend flag, whichever
        // `relation` the opener passed.
        this.markFriend(player, false);
        // The text keys are numbered one below the relation, so a `kind` of 2 reads
        // `ui_relation.1.关系类型`.
        this.showMsg(t('ui_relation.解除关系成功', { 'relation.type': t(`ui_relation.${kind - 1}.关系类型`) }));
      }
    });
  }

  private markFriend(player: PlayerInfoBean, isMyFriend: boolean) {
    // Compares the bean itself, not its id. If `open` has put in another bean since the request,
    // the late reply leaves the flag of the new card alone.
    if (player === this.playerInfo.value) this.isMyFriend.value = isMyFriend;
  }

  private chat() {
    startPrivateChat(this.playerInfo.value);
    this.onClose();
  }
}
