import { signal } from '@preact/signals';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { RankViewManager } from '@/game/ranks/RankViewManager';
import { NetConst, OK_DEFAULT, present } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Button, indexed, Plate, Table, type TableColumn, Tabs, Window } from '@/ui';
import { HERO_COLUMNS, HONOR_COLUMNS, LEGION_COLUMNS, LORD_COLUMNS, MERIT_COLUMNS, NATION_COLUMNS } from './columns';

const t = texts('ui_rank');
const ranks = RankViewManager.instance;

const LORDS_TAB = 0;

const titleInfo = () => NationManager.instance.getTitleInfoResponse();

function board<Line>(columns: readonly TableColumn<Line>[], lines: readonly Line[], isOwn?: (line: Line) => boolean) {
  return <Table name="list" label="排行" columns={columns} items={lines} selected={isOwn} empty="榜上暂时无人" />;
}

/** The six leaderboards. */
export class RankView extends BaseView {
  private readonly tab = signal(ranks.getRequestType());
  private readonly showsOwnLine = signal(false);
  private readonly pages = [
    { title: '君 主', render: () => this.renderLords() },
    { title: '武 将', render: () => board(HERO_COLUMNS, ranks.heroBeans.value) },
    { title: '国 家', render: () => board(NATION_COLUMNS, ranks.nationBeans.value) },
    { title: '战 功', render: () => board(MERIT_COLUMNS, present(titleInfo()?.prestigeRanks)) },
    { title: '声 望', render: () => board(HONOR_COLUMNS, present(titleInfo()?.honorRanks)) },
    { title: '军 团', render: () => board(LEGION_COLUMNS, ranks.legionBeans.value) },
  ];

  override init() {
    this.on(NetConst.Rank_getPlayerRank_Reader, ({ ok }) => {
      if (ok === OK_DEFAULT) this.showsOwnLine.value = false;
    });
  }

  override render() {
    const tab = this.tab.value;
    const isOwnLine = this.showsOwnLine.value;
    const options = indexed(this.pages.map(({ title }) => title));
    const tabs = (
      <Tabs name="tabs" options={options} value={this.tab} onChange={() => (this.showsOwnLine.value = false)} />
    );
    const footer = tab === LORDS_TAB && (
      <Button name="btn_rank" onClick={() => (this.showsOwnLine.value = !isOwnLine)}>
        {t(isOwnLine ? '玩家排行.全部排行' : '玩家排行.我的排名')}
      </Button>
    );
    return (
      <Window title="排行榜" size="large" tabs={tabs} footer={footer} onClose={() => this.onClose()}>
        <Plate key={tab} grow padding={0}>
          {this.pages[tab]?.render()}
        </Plate>
      </Window>
    );
  }

  private renderLords() {
    const own = Player.instance.getBean();
    const lords = this.showsOwnLine.value ? [own] : ranks.playerBeans.value;
    return board(LORD_COLUMNS, lords, ({ playerId }) => playerId === own.playerId);
  }
}
