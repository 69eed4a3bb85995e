import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { GuideManager } from '@/game/guide/GuideManager';
import { Player } from '@/game/player/Player';
import { logIn, startTestGame } from '@/game/testing';
import { MapWindow } from '@/game/world/MapWindow';
import { gameNet, request } from '@/net';
import { rectAround } from '@/platform/canvas/geometry';
import {
  CommonResponse,
  FieldsResponse,
  FiledBean,
  MapDataResponse,
  NetConst,
  PointBean,
  SimpleFieldBean,
} from '@/protocol';
import { anchorOf, cellKey } from '@/rules/world/MapConst';
import { guide } from '@/ui';
import { cellsIn, cellWindow, pointOf, testClick } from './Filed';
import { MainMap } from './MainMap';
import { tapFiled } from './tapFiled';
import { nearestTo } from './targets';
import { WorldCamera } from './WorldCamera';

vi.mock('@/platform/canvas/Textures', () => ({
  Textures: class {
    picture = () => new Promise(() => {});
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
    expect(testClick([wood, next, field], { x, y: y + 70 })).toBe(field);
    expect(testClick([wood, field, next], { x: x + 100, y: y - 50 })).toBe(next);
    expect(testClick([wood, field, next], pointOf(wood))).toBeUndefined();
  });

  it('covers the corners of a very wide view', () => {
    const keys = cellsIn(cellWindow(rectAround(pointOf(HERE), { width: 3840, height: 1080 }))).map(cellKey);
    expect(keys).toEqual(expect.arrayContaining(['153_138', '129_144', '144_129', '138_153']));
  });

  it('measures nearness in pixels, and takes the earlier of a tie', () => {
    const [across, down, up] = [
      { x: 143, y: 139 },
      { x: 144, y: 144 },
      { x: 138, y: 138 },
    ];
    expect(nearestTo(HERE, [across, down, up])).toBe(down);
  });
});

describe('the camera', () => {
  it('takes as long as the way asked for, stops at the edge, and drops a replaced glide', () => {
    const camera = new WorldCamera();
    const [first, second] = [vi.fn(), vi.fn()];
    camera.moveTo(pointOf(HERE));
    camera.glide({ x: 36100, y: 18048 }, 10, true, first);
    camera.glide(anchorOf({ x: 0, y: 0 }), 1, false, second);
    camera.advance(1800);
    expect([camera.onErrand, second.mock.calls.length]).toEqual([false, 0]);
    camera.advance(5);
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
    expect(-camera.view.y - camera.view.height).toBe(9024 + 50);
  });
});

describe('the hidden map', () => {
  let map: MainMap;
  beforeAll(() => startTestGame());
  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(request, 'map_getMapData').mockReturnValue();
    logIn({});
    map = new MainMap('MainMap');
    map.init();
  });
  afterEach(() => {
    map.destroy();
    guide.running = false;
    vi.useRealTimers();
  });

  it('replaces its records with each reply, but not with a refusal', () => {
    const answer = (fields: Partial<MapDataResponse>) => {
      gameNet.emit(NetConst.Map_getMapData_Reader, MapDataResponse.create(fields));
      return MapWindow.isFieldWarSituation(140, 9);
    };
    const battlePoints = [PointBean.create({ x: 140, y: 9 })];
    expect([answer({ battlePoints }), answer({ ok: 2 }), answer({})]).toEqual([true, true, false]);
  });

  it.each([
    ['raid', NetConst.Battle_attackFief_Reader],
    ['revenge', NetConst.Battle_revengeFief_Reader],
  ])('asks for the land in view again after a refused %s, which has replaced it', (_, reply) => {
    const asked = vi.mocked(request.map_getMapData).mockClear();
    map.open(HERE);
    gameNet.emit(reply, CommonResponse.create({ ok: 2 }));
    expect(asked.mock.calls.map(([, x, y]) => ({ x, y }))).toEqual([HERE, HERE]);
  });

  it.each([
    [null, [{ x: 142, y: 141 }], true],
    [5, [{ x: 143, y: 141 }], true],
    [6, [], false],
  ])('points at the first open field of kind %s, or ends the hint', (gid, pointed, stillHinting) => {
    const report = vi.spyOn(guide, 'report').mockClear();
    Object.assign(GuideManager.instance, { gid, isguidTwo: true });
    const fields = [
      { type: 5, num: 3 },
      { type: 1, num: 0 },
      { type: 5, num: 2 },
    ].map((field, index) => SimpleFieldBean.create({ ...field, max: 3, x: 141 + index, y: 141 }));
    gameNet.emit(NetConst.Map_aroundFields_Reader, FieldsResponse.create({ fields }));
    vi.advanceTimersByTime(100);
    expect(report.mock.calls.map(([, , cell]) => cell)).toEqual(pointed);
    expect(guide.hinting).toBe(stillHinting);
  });

  it('scouts a used-up field only in the tutorial', () => {
    const scout = vi.fn();
    MapWindow.setFiledBean(FiledBean.create({ ...HERE, num: 3, max: 3 }));
    vi.spyOn(Player.instance, 'IsFunctionalOpenOfid').mockReturnValue(true);
    tapFiled({ ...HERE, type: 1 }, scout);
    expect(scout).not.toHaveBeenCalled();
    guide.running = true;
    tapFiled({ ...HERE, type: 1 }, scout);
    expect(scout).toHaveBeenCalledOnce();
  });
});
