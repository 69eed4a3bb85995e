/*
 * Lists past arena fights with result, opponent, change of rank, date and a replay button. The
 * reports arrive as opening data and are shown in the order given. `reportUrl` serves twice: the
 * date is derived from it, and the replay is requested with it.
 */
import { signal } from '@preact/signals';
import { askForReport } from '@/game/battle/storedReports';
import type { AthleticReport } from '@/protocol';
import { BaseView, Button, Label, List, Mark, Row, Window } from '@/ui';
import { LordPortrait } from '@/widgets/LordPortrait';
import { reportDate } from './standing';

/**
 * A smaller rank number is a better place, so a move from 12 to 9 gives a gain of 3, shown as an
 * up arrow and the number. A loss shows the down arrow alone.
 */
function RankChange({ gain }: { gain: number }) {
  if (gain === 0) return null;
  return (
    <Label name={gain > 0 ? 'green' : 'red'} tone={gain > 0 ? 'green' : 'red'} size="large" bold>
      <Mark icon={gain > 0 ? 'up' : 'down'} /> {gain > 0 && gain}
    </Label>
  );
}

/**
 * The row around `RankChange` keeps its width even when that draws nothing, so the dates stay in
 * line.
 */
function renderReport({ win, targetIcon, targetName, preRank, afterRank, reportUrl }: AthleticReport) {
  return (
    <>
      <Label width={130} title size="huge" align="center" color={win ? '#18eb0e' : '#eb0e0e'} outlined>
        {win ? '胜利' : '失败'}
      </Label>
      <LordPortrait iconId={targetIcon} size={100} />
      <Label grow title size="large" tone="gold" truncate>
        {targetName}
      </Label>
      <Row width={130}>
        <RankChange gain={preRank - afterRank} />
      </Row>
      <Label width={160} tone="dim">
        {reportDate(reportUrl)}
      </Label>
      <Button name="btn_record" size="small" kind="lacquer" icon="play" onClick={() => askForReport(reportUrl)}>
        回 放
      </Button>
    </>
  );
}

/** The player's past challenges, each of which can be watched again. */
export class ArenaRecordListView extends BaseView<readonly AthleticReport[]> {
  private readonly reports = signal<readonly AthleticReport[]>([]);

  override open(reports: readonly AthleticReport[]) {
    this.reports.value = reports;
  }

  override render() {
    return (
      <Window title="对战记录" onClose={() => this.onClose()}>
        <List name="list" items={this.reports.value} empty="暂无对战记录" render={renderReport} />
      </Window>
    );
  }
}
