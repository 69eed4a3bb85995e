/*
 * Tests the world map from its geometry up to its dealings with the server. Cells, taps and the
 * camera are checked on their own. The rest drives a `MainMap` that is never rendered, feeding it
 * replies and pushes through `gameNet` and watching the requests and screens that follow.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { FieldMission } from '@/game/missions/FieldMission';
import { Player } from '@/game/player/Player';
import { logIn, startTestGame } from '@/game/testing';
import { MapWindow } from '@/game/world/MapWindow';
import { gameNet, request } from '@/net';
import { rectAround } from '@/platform/canvas/geometry';
import {
  CommonResponse,
  FiledBean,
  MapDataResponse,
  MarchBean,
  MarchUpdate,
  NetConst,
  PointBean,
  SimpleHerosResponse,
} from '@/protocol';
import { anchorOf, cellKey } from '@/rules/world/MapConst';
import { guide, MainConst, MainType, screens } from '@/ui';
import { cellsIn, cellWindow, pointOf, testClick } from './Filed';
import { MainMap } from './MainMap';
import { tapFiled } from './tapFiled';
import { WorldCamera } from './WorldCamera';

vi.mock('@/platform/canvas/Textures', () => ({
  Textures: class {
    /**
     * These promises never settle, so painting stays pending and no test depends on art.
     */
    picture = () => new Promise(() => {});
    /**
     * Fields are set from top to bottom, so `picture` has to come before this.
     */
    atlas = this.picture;
  },
}));
vi.mock('@/rules/world/MapData', () => ({ MapData: { instance: { init() {} } } }));

const HERE = { x: 141, y: 141 };

describe('cells', () => {
  it('takes a tap in the box around the anchor, for the nearest field or city', () => {
    const [field, next, wood] = [
      { ...HERE, type: 17 },
      { x: 142, y: 141, type: 1 },
      { x: 140, y: 140, type: 18 },
    ];
    const { x, y } = pointOf(HERE);
    // Even a field's box, the smaller one, reaches 75 up and down and 115 to each side, so a tap
    // 70 above the anchor still counts.
    expect(testClick([wood, next, field], { x, y: y + 70 })).toBe(field);
    // This point is in both boxes and nearer to the second anchor. The order of the list must not
    // matter.
    expect(testClick([wood, field, next], { x: x + 100, y: y - 50 })).toBe(next);
    expect(testClick([wood, field, next], pointOf(wood))).toBeUndefined();
  });

  it('covers the corners of a very wide view', () => {
    const keys = cellsIn(cellWindow(rectAround(pointOf(HERE), { width: 3840, height: 1080 }))).map(cellKey);
    // The four corners lie 15 columns and 9 rows from the centre: 153 - 138 = 15, and 153 + 138 =
    // 291 = 282 + 9.
    expect(keys).toEqual(expect.arrayContaining(['153_138', '129_144', '144_129', '138_153']));
  });
});

describe('the camera', () => {
  it('takes as long as the way asked for, stops at the edge, and drops a replaced glide', () => {
    const camera = new WorldCamera();
    const [first, second] = [vi.fn(), vi.fn()];
    camera.moveTo(pointOf(HERE));
    camera.glide({ x: 36100, y: 18048 }, 10, first);
    // The time is that of the whole way asked for, although the view stops before it gets there.
    // The callback therefore comes between 1804 and 1805 ms.
    expect(camera.glide(anchorOf({ x: 0, y: 0 }), 1, second)).toBeCloseTo(1804.8);
    camera.advance(1804);
    expect(second).not.toHaveBeenCalled();
    camera.advance(1);
    // The first glide was replaced, so its callback must never run.
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
    expect(-camera.view.y - camera.view.height).toBe(9024 + 50);
  });
});

describe('the hidden map', () => {
  let map: MainMap;
  beforeAll(() => startTestGame());
  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(request, 'map_getMapData');
    logIn({});
    map = new MainMap('MainMap');
    map.init();
  });
  afterEach(() => {
    map.destroy();
    // `guide` outlives each test, so its state has to be put back.
    guide.running = false;
    vi.useRealTimers();
  });

  it('replaces its records with each reply that it has asked for, but not with a refusal', () => {
    const answer = (fields: Partial<MapDataResponse>) => {
      gameNet.emit(NetConst.Map_getMapData_Reader, MapDataResponse.create(fields));
      return MapWindow.isFieldWarSituation(140, 9);
    };
    const battlePoints = [PointBean.create({ x: 140, y: 9 })];
    for (let asked = 1; asked < 3; asked++) map.open(HERE);
    // The refusal leaves the battle point, the empty reply removes it, and the last reply changes
    // nothing because no request is left for it.
    expect([answer({ battlePoints }), answer({ ok: 2 }), answer({}), answer({ battlePoints })]).toEqual([
      true,
      true,
      false,
      false,
    ]);
  });

  it('asks once for the land in view after an attack, whose march changes by the dozen', () => {
    map.open(HERE);
    // Opening the map asks too, so the count starts afresh here.
    const asked = vi.mocked(request.map_getMapData).mockClear();
    const attack = new FieldMission('', 142, 141, [], 0, undefined);
    attack.submit([], () => false);
    gameNet.emit(NetConst.Battle_attackMapPoint_Reader, CommonResponse.create({}));
    for (let id = 0; id < 40; id++) {
      gameNet.emit(NetConst.MarchUpdate, MarchUpdate.create({ march: MarchBean.create({ id }) }));
      vi.advanceTimersByTime(1);
    }
    vi.advanceTimersByTime(1000);
    // One request for the answer and 40 pushes together. It names the cell in the centre of the
    // view, not the attacked cell 142, 141.
    expect(asked.mock.calls.map(([, x, y]) => ({ x, y }))).toEqual([HERE]);
  });

  it.each([{ ok: 2 }, {}])('previews the field that was tapped last, whatever became of the first (%o)', (first) => {
    const open = vi.spyOn(screens, 'open').mockClear().mockReturnValue();
    MainConst.mainType = MainType.WORLD;
    guide.running = true;
    for (const x of [1, 2]) tapFiled({ x, y: 3, type: 1 });
    for (const reply of [first, {}]) {
      gameNet.emit(NetConst.Battle_viewMapPointDefends_Reader, SimpleHerosResponse.create(reply));
    }
    // Two replies come, but only the second tap may open a preview; `[1, 2]` would mean that the
    // first had opened one as well.
    expect(open.mock.calls.map(([, data]) => (data as { mission: FieldMission }).mission.getX())).toEqual([2]);
  });

  it('scouts a used-up field only in the tutorial', () => {
    const scout = vi.spyOn(request, 'battle_viewMapPointDefends').mockClear();
    MapWindow.setFiledBean(FiledBean.create({ ...HERE, num: 3, max: 3 }));
    // With the function open, only the full field (3 of 3) can hold the scouts back.
    vi.spyOn(Player.instance, 'IsFunctionalOpenOfid').mockReturnValue(true);
    tapFiled({ ...HERE, type: 1 });
    expect(scout).not.toHaveBeenCalled();
    guide.running = true;
    tapFiled({ ...HERE, type: 1 });
    expect(scout).toHaveBeenCalledOnce();
  });
});
