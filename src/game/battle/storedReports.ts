import { App } from '@/game/App';
import { request } from '@/net';
import { type BattleReportResponse, present } from '@/protocol';
import { DialogCtrl } from '@/ui';

/** Asks for a report that the server has kept. The screen that hears the reply hands it to `playReport`. */
export function askForReport(reportUrl: string | undefined): void {
  DialogCtrl.instance.showLoading();
  request.battle_getReportContent(reportUrl);
}

export function playReport({ contents }: BattleReportResponse): void {
  const pieces = present(contents);
  if (pieces.length > 0) App.instance.showFight(pieces.join(''));
}
