/*
 * Checks what the attack button of the preview does at a tent where a battle is already going on.
 * `previewBurningTent` sets up the player, the map and the view; the tests then click the button
 * and look at the request sent or the screen opened.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, expect, it, onTestFinished, vi } from 'vitest';
import { FieldMission } from '@/game/missions/FieldMission';
import { logIn, startTestGame } from '@/game/testing';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MapWindow } from '@/game/world/MapWindow';
import { gameNet, request } from '@/net';
import {
  BattleStationBean,
  BattleStationsResponse,
  FieldConstant,
  NetConst,
  PlayerInfoBean,
  PointBean,
  ResourceDrop,
} from '@/protocol';
import { PanelConst, screens } from '@/ui';
import { EnemyInfoResListView } from './EnemyInfoResListView';

const TENT = { x: 140, y: 9, type: FieldConstant.TENT1, level: 15 };

/**
 * The drop and the battle point share the tent's tile, so the view finds it contested and reads
 * its required level, 15, from the drop. Fields in `player` override the defaults.
 */
function previewBurningTent(player: Partial<PlayerInfoBean>) {
  logIn({
    playerInfo: PlayerInfoBean.create({ playerId: 1, level: TENT.level, ...player }),
    resourceDrops: [ResourceDrop.create(TENT)],
  });
  MapWindow.replace({ battlePoints: [PointBean.create(TENT)] });
  const preview = new EnemyInfoResListView(PanelConst.EnemyInfoResListView);
  // The view is built by hand, not opened through the registry, so the test has to destroy it as
  // well.
  onTestFinished(() => preview.destroy());
  preview.present({ mission: new FieldMission('黄巾营帐', TENT.x, TENT.y, [], 1, undefined), filedtype: TENT.type });
  render(preview.render());
}

beforeAll(() => startTestGame(MapResourceDrop.instance));
afterEach(cleanup);

it.each([
  [14, []],
  [15, [[140, 9]]],
])('asks for the battle at a tent only from its level on (level %i)', (level, asked) => {
  // Level 14 is one short and must send nothing; 15 is just enough and asks once, for tile 140, 9.
  const ask = vi.spyOn(request, 'battle_getMapPointBattles').mockClear();
  previewBurningTent({ level });
  fireEvent.click(screen.getByText('加入战局'));
  expect(ask.mock.calls).toEqual(asked);
});

it.each([
  ['himself', 0, { playerId: 1 }, true],
  ['one of his legion', 7, { playerId: 2, legionId: 7 }, true],
  ['one of another legion', 7, { playerId: 2, legionId: 8 }, undefined],
  ['one who has no legion either', 0, { playerId: 2 }, undefined],
])('picks the side of the player in a battle begun by %s', (_, legionId, starter, isAim) => {
  const open = vi.spyOn(screens, 'open').mockClear().mockReturnValue();
  previewBurningTent({ legionId });
  fireEvent.click(screen.getByText('加入战局'));
  const battleStation = BattleStationBean.create({ startPlayer: PlayerInfoBean.create(starter) });
  // The leading gap checks that the first real station is taken, not merely the first entry.
  const reply = BattleStationsResponse.create({ battleStations: [undefined, battleStation] });
  gameNet.emit(NetConst.Battle_getMapPointBattles_Reader, reply);
  expect(open.mock.lastCall?.slice(0, 2)).toEqual([PanelConst.BattleInfoView, { battleStation, isAim }]);
});
