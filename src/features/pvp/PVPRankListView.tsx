/*
 * Shows the ranking of winners as a table, with the leader on a poster, and switches between the
 * all-time and the weekly list. The reply and the flag that says which list it is change together
 * in show(), so the captions match the rows. Whoever opens the view has to pass the all-time list,
 * because open() marks it as such.
 */
import { signal } from '@preact/signals';
import { request } from '@/net';
import { type PvpRankInfo, PvpRankResponse, present } from '@/protocol';
import { texts } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  IconButton,
  Label,
  Plate,
  ProgressBar,
  Row,
  Table,
  type TableColumn,
  Window,
} from '@/ui';
import { Poster } from '@/widgets/Poster';
import { RankMedal } from '@/widgets/RankMedal';
import { ruleLines } from './rooms';

const t = texts('ui_rank');

/**
 * The entry other captions the button, so it names the list that a press leads to and not the one
 * on show.
 */
const ALL_TIME = { rate: 'PVP.当时胜率', wins: 'PVP.当时胜场', other: 'PVP.周排名' };
const WEEKLY = { rate: 'PVP.周胜率', wins: 'PVP.周胜场', other: 'PVP.历史排名' };

/** Who has won most in the rooms, ever or this week. */
export class PVPRankListView extends BaseView<PvpRankResponse> {
  private readonly ranking = signal(PvpRankResponse.create({}));
  private readonly isHistoryRank = signal(true);

  override open(ranking: PvpRankResponse) {
    this.show(ranking, true);
  }

  override render() {
    const keys = this.isHistoryRank.value ? ALL_TIME : WEEKLY;
    const ranks = present(this.ranking.value.rankInfos);
    const columns: TableColumn<PvpRankInfo>[] = [
      { title: '排名', width: 140, cell: ({ rankId }) => <RankMedal rank={rankId} /> },
      { title: '君主', tone: 'gold', cell: ({ playerName }) => playerName },
      {
        title: t(keys.rate),
        width: 340,
        // The rate is already a percentage: 75 fills three quarters of the bar.
        cell: ({ winRate }) => (
          <ProgressBar tone="gold" value={winRate} max={100} caption={t('胜率', { stae: winRate })} />
        ),
      },
      { title: t(keys.wins), tone: 'green', cell: ({ winTimes }) => winTimes },
    ];
    const footer = (
      <Row grow align="center" justify="between">
        <IconButton name="btn_des" label="说明" icon="help" size={76} onClick={() => this.explain()} />
        <Button name="btn_rank" icon="swap" onClick={() => this.toggle()}>
          {t(keys.other)}
        </Button>
      </Row>
    );
    // The poster takes the first row as sent, since nothing is sorted here. With an empty list it
    // shows 虚位以待.
    return (
      <Window title="排行榜" size="large" row footer={footer} onClose={() => this.onClose()}>
        <Poster scenery="scene/champion" motto="擂台之主">
          <Label size="large" bold>
            {ranks[0]?.playerName ?? '虚位以待'}
          </Label>
        </Poster>
        <Plate grow>
          <Table name="list" columns={columns} items={ranks} empty="暂无排名" />
        </Plate>
      </Window>
    );
  }

  private show(ranking: PvpRankResponse, isHistoryRank: boolean) {
    this.ranking.value = ranking;
    this.isHistoryRank.value = isHistoryRank;
  }

  private toggle() {
    const isHistoryRank = !this.isHistoryRank.value;
    // The flag changes only when the answer arrives, so the old rows keep their own captions
    // meanwhile. A second press before then asks for the same list again and does not switch back.
    ask(request.pvpBattle_getPvpRank(isHistoryRank), (ranking) => this.show(ranking, isHistoryRank));
  }

  private explain() {
    const { rankDesc } = this.ranking.value;
    // Without a rule text in the reply the help button does nothing.
    if (rankDesc) this.showInfoDialog(ruleLines(rankDesc), 'left');
  }
}
