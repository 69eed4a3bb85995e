import { App } from '@/game/App';
import { request } from '@/net';
import { present } from '@/protocol';
import { ask, DialogCtrl } from '@/ui';

/** A battle report, in the pieces that a reply brings. */
export type ReportPieces = readonly (string | undefined)[];

/** Replays a battle, if there is a report of it. */
export function playReport(pieces: ReportPieces | undefined): boolean {
  const report = present(pieces).join('');
  if (report) App.instance.showFight(report);
  return report !== '';
}

/** Replays a battle whose report the server has kept, which it does not do for ever. */
export function askForReport(reportUrl: string | undefined): void {
  ask(request.battle_getReportContent(reportUrl), ({ contents }) => {
    if (!playReport(contents)) DialogCtrl.instance.showMsg('战报已经过期');
  });
}
