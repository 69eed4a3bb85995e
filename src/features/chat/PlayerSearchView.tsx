/*
 * Looks players up by name and offers to befriend or write to those it finds. The opener hands
 * over the friend list, and `renderFound` checks each result against it to choose the buttons. A
 * search reply replaces the results and an add reply replaces the friends, so the add button
 * leaves a row as soon as that player is in the new friend list, without another search.
 */
import { signal } from '@preact/signals';
import { NationInfo } from '@/game/nations/NationInfo';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { type FriendRelationBean, PlayerConstants, present } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Column, Label, List, Row, Tag, TextInput, Window } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import { startPrivateChat } from './contacts';

const t = texts('ui_relation');

export interface PlayerSearchOpenArgs {
  /**
   * The friends as the opener knows them. With an empty list, every player found, except the user,
   * gets an add button.
   */
  readonly friend: readonly FriendRelationBean[];
}

/** Finds players by name. */
export class PlayerSearchView extends BaseView<PlayerSearchOpenArgs> {
  private readonly friend = signal<readonly FriendRelationBean[]>([]);
  private readonly relationBeans = signal<readonly FriendRelationBean[]>([]);
  /**
   * The box is bound to this signal, so setting it to an empty string clears what the player sees.
   */
  private readonly typed = signal('');
  /** Outlasts the emptying of the box, so that another tap repeats the search. */
  private searchPlayer = '';

  override open({ friend }: PlayerSearchOpenArgs) {
    this.friend.value = friend;
  }

  override render() {
    return (
      <Window title="添加好友" onClose={() => this.onClose()}>
        <Row>
          <TextInput
            name="shuru"
            grow
            placeholder="输入玩家名称"
            value={this.typed}
            onChange={(name) => (this.searchPlayer = name)}
            onEnter={() => this.search()}
          />
          <Button name="btn_search" icon="search" onClick={() => this.search()}>
            搜 索
          </Button>
        </Row>

        <List
          name="list"
          label="玩家"
          items={this.relationBeans.value}
          empty="输入名称，寻访天下豪杰"
          render={(found) => this.renderFound(found)}
        />
      </Window>
    );
  }

  private renderFound(found: FriendRelationBean) {
    // The player can turn up among the results, and that row gets neither button.
    const isOther = found.playerId !== Player.instance.getBean().playerId;
    const isFriend = this.friend.value.some(({ playerId }) => playerId === found.playerId);
    return (
      <>
        <LordPortrait iconId={found.iconId} size={96} />
        <Column grow gap={4}>
          <Row gap={12}>
            <Tag name="txt_nation" tone="gold">
              {NationInfo.instance.getFlag(found.nationId)}
            </Tag>
            <Label name="txt_name" bold size="large">
              {found.playerName}
            </Label>
          </Row>
          <Label name="txt_lv" tone="dim">
            等级 {found.playerLv}
          </Label>
        </Column>
        {isOther && !isFriend && (
          <Button name="btn_add" size="small" onClick={() => this.add(found)}>
            添 加
          </Button>
        )}
        {isOther && (
          <Button name="btn_chat" size="small" kind="lacquer" onClick={() => this.chat(found)}>
            私 聊
          </Button>
        )}
      </>
    );
  }

  private search() {
    // Tests the kept name and not the box, which is already empty after a first search.
    if (!this.searchPlayer) return this.showMsg(t('ui_relation.查找名称为空'));
    ask(request.friends_findPlayerRelation(this.searchPlayer), ({ beans }) => {
      // The reply replaces the earlier results, so a search without a match empties the list
      // before the message shows.
      this.relationBeans.value = present(beans);
      if (this.relationBeans.value.length === 0) this.showMsg(t('ui_relation.查找不到玩家'));
    });
    // Runs right after the request is sent, without waiting for the reply.
    this.typed.value = '';
  }

  private add({ playerName }: FriendRelationBean) {
    ask(request.friends_addOrUpdatePlayerRelation(playerName, PlayerConstants.RELATION_FRIENDS), ({ beans }) => {
      // The reply is taken as the whole friend list and not as the one newcomer, so it replaces
      // the old list instead of being added to it.
      this.friend.value = present(beans);
      this.showMsg(t('ui_relation.添加好友成功'));
    });
  }

  private chat(found: FriendRelationBean) {
    startPrivateChat(found);
    this.onClose();
  }
}
