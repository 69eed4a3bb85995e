/*
 * Shows the leaderboards as tabs, each with its leader on display beside a table. An entry of
 * pages ties a tab's title to a function that runs only while that tab is shown, and board()
 * builds the common layout from columns, a leader function and lines. Two signals steer the view:
 * tab picks the page, and showsOwnLine cuts the lords' table down to the player himself.
 */
import { signal } from '@preact/signals';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { RankViewManager } from '@/game/ranks/RankViewManager';
import { present } from '@/protocol';
import { texts } from '@/rules/text';
import { BaseView, Button, indexed, Plate, Row, Table, type TableColumn, Tabs, Window } from '@/ui';
import { Champion, type Leader } from './Champion';
import {
  HERO_COLUMNS,
  HONOR_COLUMNS,
  LEGION_COLUMNS,
  LORD_COLUMNS,
  leaders,
  MERIT_COLUMNS,
  NATION_COLUMNS,
} from './columns';

const t = texts('ui_rank');
const ranks = RankViewManager.instance;

/**
 * The place of the lords' page in pages. The footer button depends on it, so the two must change
 * together.
 */
const LORDS_TAB = 0;

const titles = () => NationManager.instance.getTitleInfoResponse();

/** `shown` is the part of the board that the table lists. */
function board<Line>(
  columns: readonly TableColumn<Line>[],
  leaderOf: (line: Line) => Leader,
  lines: readonly Line[] | undefined,
  { shown = lines, isOwn }: { shown?: readonly Line[]; isOwn?: (line: Line) => boolean } = {},
) {
  return (
    <>
      {lines?.[0] && <Champion {...leaderOf(lines[0])} />}
      <Plate grow padding={12}>
        <Table name="list" label="排行" columns={columns} items={shown} selected={isOwn} empty="榜上暂时无人" />
      </Plate>
    </>
  );
}

/** The six leaderboards. */
export class RankView extends BaseView {
  private readonly tab = signal(LORDS_TAB);
  private readonly showsOwnLine = signal(false);
  /**
   * A page's place in this array is also its tab's value. For merit and honor the titles() check
   * keeps the lines undefined until there is a response, so present() isn't asked for a list too
   * early.
   */
  private readonly pages = [
    { title: '君 主', render: () => this.renderLords() },
    { title: '武 将', render: () => board(HERO_COLUMNS, leaders.hero, ranks.heroBeans.value) },
    { title: '国 家', render: () => board(NATION_COLUMNS, leaders.nation, ranks.nationBeans.value) },
    { title: '战 功', render: () => board(MERIT_COLUMNS, leaders.merit, titles() && present(titles()?.prestigeRanks)) },
    { title: '声 望', render: () => board(HONOR_COLUMNS, leaders.honor, titles() && present(titles()?.honorRanks)) },
    { title: '军 团', render: () => board(LEGION_COLUMNS, leaders.legion, ranks.legionBeans.value) },
  ];

  override open() {
    // Each opening starts with the full board but keeps the tab chosen last.
    this.showsOwnLine.value = false;
  }

  override render() {
    const tab = this.tab.value;
    const isOwnLine = this.showsOwnLine.value;
    const options = indexed(this.pages.map(({ title }) => title));
    // Tabs gets the signal itself, so the callback has only to drop the filter on the player's own
    // line.
    const tabs = (
      <Tabs name="tabs" options={options} value={this.tab} onChange={() => (this.showsOwnLine.value = false)} />
    );
    const footer = tab === LORDS_TAB && (
      <Button name="btn_rank" onClick={() => (this.showsOwnLine.value = !isOwnLine)}>
        {t(isOwnLine ? '玩家排行.全部排行' : '玩家排行.我的排名')}
      </Button>
    );
    return (
      <Window title="排行榜" size="full" tabs={tabs} footer={footer} onClose={() => this.onClose()}>
        <Row key={tab} grow gap={20}>
          {this.pages[tab]?.render()}
        </Row>
      </Window>
    );
  }

  private renderLords() {
    const own = Player.instance.getBean();
    // The leader still comes from the full list when only the own line is shown. Passing undefined
    // for shown makes board() fall back to all lines.
    return board(LORD_COLUMNS, leaders.lord, ranks.playerBeans.value, {
      shown: this.showsOwnLine.value ? [own] : undefined,
      isOwn: ({ playerId }) => playerId === own.playerId,
    });
  }
}
