/*
 * Answers a report request with made-up pieces and checks that they are replayed joined, or that
 * the expiry message is shown.
 */
import { expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { gameNet } from '@/net';
import { BattleReportResponse, NetConst } from '@/protocol';
import { DialogCtrl } from '@/ui';
import { askForReport } from './storedReports';

it.each([
  [['甲', '乙'], '甲乙'],
  [[], '战报已经过期'],
])('replays a report of the pieces %j, or tells that there is none', (contents, told) => {
  const spies = [vi.spyOn(App.instance, 'showFight'), vi.spyOn(DialogCtrl.instance, 'showMsg')];
  for (const spy of spies) spy.mockClear().mockReturnValue();
  askForReport('url');
  gameNet.emit(NetConst.Battle_getReportContent_Reader, BattleReportResponse.create({ contents }));
  // Both spies feed one list, so this also proves that the other was not called.
  expect(spies.flatMap(({ mock }) => mock.calls)).toEqual([[told]]);
});
