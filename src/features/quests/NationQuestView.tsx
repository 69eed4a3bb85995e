/*
 * Shows the player's nation quest with buttons to exchange it, claim its reward or travel to its
 * target. render() takes the quest from the shared manager and passes that bean to exchange() and
 * claim(), which check its state before they send a request. The quest and its buttons sit inside
 * Cooldown, so they can't be used while the cooldown runs.
 */
import { payWithItem } from '@/game/items/buyAndUse';
import { GPS } from '@/game/navigation';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { GPSType, type RandomQuestBean } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Column, DialogConst, Fact, openDialog, Row, Window } from '@/ui';
import { Cooldown } from './Cooldown';
import { Decree } from './Decree';
import { Envoy } from './Envoy';

const t = texts('ui-nation');
const manager = NationQuestManager.instance;

/** The quest that the nation has dealt to the player. It is always the manager's, so that it follows each push. */
export class NationQuestView extends BaseView<RandomQuestBean> {
  override render() {
    const quest = manager.getNationQuestBean();
    // Without a quest in the manager not even the window is drawn.
    if (!quest) return null;
    return (
      <Window title="国家任务" width={1440} height={820} row onClose={() => this.onClose()}>
        <Envoy who="herald">
          <Fact name="txt_count" label="今日任务次数：" spread>{`${quest.todayTimes}/${quest.maxTimes}`}</Fact>
          <Fact name="txt_times" label="免费更换次数：" spread tone={quest.freeChangeTime > 0 ? 'green' : 'red'}>
            {quest.freeChangeTime}
          </Fact>
        </Envoy>
        <Cooldown onTap={() => this.onClose()}>
          <Column grow>
            <Decree quest={quest} />
            <Row justify="center" gap={60}>
              <Button name="reflash" kind="lacquer" icon="refresh" onClick={() => this.exchange(quest)}>
                更换任务
              </Button>
              {quest.finish && (
                <Button name="lingquBtn" onClick={() => this.claim(quest)}>
                  领取
                </Button>
              )}
              {!quest.finish && quest.mid !== GPSType.Null && (
                <Button name="qianwangBtn" onClick={() => GPS(quest.mid, quest.gid)}>
                  前往
                </Button>
              )}
            </Row>
          </Column>
        </Cooldown>
      </Window>
    );
  }

  /**
   * A finished quest is turned away first, as its reward is still to be claimed. With a free
   * change left the request goes out at once; with none, the player picks an item and send is
   * handed to payWithItem().
   */
  private exchange({ finish, freeChangeTime }: RandomQuestBean) {
    if (finish) return this.showMsg(t('nation_quest.更换任务'));
    const send = () => ask(request.quest_changeRandomQuest());
    if (freeChangeTime > 0) return send();
    openDialog(DialogConst.ItemListDialog, {
      items: ItemTypeManager.instance.getNationQuestItems(),
      fun1: (item) => payWithItem(item, send),
    });
  }

  private claim(quest: RandomQuestBean) {
    // At 3 of 3 the claim ends here with a message, at 2 of 3 it is sent.
    if (quest.todayTimes >= quest.maxTimes) return this.showMsg(t('nation_quest.任务次数达到上限'));
    // The rewards are worked out from the bean of the tap, as the manager may hold another quest
    // by the time the response arrives.
    ask(request.quest_awardRandomQuest(), () => showRewards(manager.getQuestAward(quest)));
  }
}
