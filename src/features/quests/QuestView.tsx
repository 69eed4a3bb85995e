/*
 * Shows two lists of quests in one window, switched by tabs. The lists and the badges are read
 * from QuestViewManager at each render, while the view itself keeps only the chosen tab and a
 * handle to the list. Both open() and the tabs go through select(). The first row is marked as
 * recommended, whichever quest inListOrder() puts there.
 */
import { signal } from '@preact/signals';
import { GPS } from '@/game/navigation';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { texts } from '@/rules/text';
import { BaseView, Heading, Label, List, ListHandle, Tabs, Window } from '@/ui';
import { Envoy } from './Envoy';
import { QuestRow } from './QuestRow';
import { inListOrder } from './questOrder';

const t = texts('ui_quest');
const quests = QuestViewManager.instance;

const MAIN = 0;
const DAILY = 1;

/** The main and the daily quests. `gid` is the tab to open on. */
export class QuestView extends BaseView<{ gid: number }> {
  private readonly listIndex = signal(MAIN);
  /**
   * Lets the view scroll the list from outside: select() and a claim's callback both send it back
   * to the first row.
   */
  private readonly handle = new ListHandle();

  override open({ gid }: { gid: number }) {
    quests.refresh();
    // A gid other than 1 opens the main tab, so 7 does too.
    this.select(gid === DAILY ? DAILY : MAIN);
  }

  override render() {
    const isDaily = this.listIndex.value === DAILY;
    const options = [
      { value: MAIN, label: '主 线', name: 'toggle0', badge: quests.getMainQuestIsFinish() },
      { value: DAILY, label: '日 常', name: 'toggle1', badge: quests.getDailyQuestIsFinish() },
    ];
    const tabs = <Tabs options={options} value={this.listIndex.value} onChange={(tab) => this.select(tab)} />;
    return (
      <Window title="任务" size="full" row tabs={tabs} onClose={() => this.onClose()}>
        <Envoy who="adviser">
          <Heading center>{isDaily ? '每日政务' : '霸业之路'}</Heading>
          <Label size="small" align="center">
            {t(isDaily ? 'quest.日常寄语' : 'quest.主线寄语')}
          </Label>
        </Envoy>
        <List
          name="list"
          label="任务"
          handle={this.handle}
          items={inListOrder(isDaily ? quests.getDailyQuestList() : quests.getMainQuestList())}
          empty="任务已全部完成"
          render={(quest, row) => (
            <QuestRow
              quest={quest}
              recommended={row === 0}
              onClaim={() => quests.claim(quest, () => this.handle.scrollTo(0))}
              onGo={() => GPS(quest.mid, quest.gid)}
            />
          )}
        />
      </Window>
    );
  }

  private select(tab: number) {
    this.listIndex.value = tab;
    // Both tabs share one List, which could otherwise keep the scroll position of the tab just
    // left.
    this.handle.scrollTo(0);
  }
}
