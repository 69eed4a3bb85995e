/*
 * Checks the camera's arithmetic first, then the finger gestures that steer it. No frame loop
 * runs: glides and coasts move only when a test calls `advance`, and gestures take their times
 * from the points passed in. That makes every position exact and repeatable.
 */
import { describe, expect, it, vi } from 'vitest';
import { Camera } from './Camera';
import { type GestureRules, MapGestures } from './MapGestures';

function makeCamera(): Camera {
  // With a view of 1000 by 600 at zoom 1, the centre can reach 1500 to either side and 700 up or
  // down.
  const camera = new Camera({ bounds: { x: -2000, y: -1000, width: 4000, height: 2000 }, minZoom: 0.25, maxZoom: 2 });
  camera.resize({ width: 1000, height: 600 });
  return camera;
}

describe('Camera', () => {
  it('has y upward in the world and downward on the screen', () => {
    const camera = makeCamera();
    camera.moveTo({ x: 100, y: 50 });
    camera.zoomTo(2);
    // Ten units off the centre make 20 on the screen at zoom 2: 500 + 20 across, and 300 - 20
    // because up is less.
    expect(camera.toScreen({ x: 110, y: 60 })).toEqual({ x: 520, y: 280 });
    expect(camera.toWorld({ x: 520, y: 280 })).toEqual({ x: 110, y: 60 });
    expect(camera.view).toEqual({ x: -150, y: -100, width: 500, height: 300 });
  });

  it('keeps the view in bounds, and centres one that is too large', () => {
    const camera = makeCamera();
    camera.moveTo({ x: 9000, y: -9000 });
    expect(camera.position).toEqual({ x: 1500, y: -700 });
    camera.resize({ width: 2000, height: 2400 });
    // Half the new width leaves 2000 - 1000 across. The height of 2400 exceeds the bounds, so the
    // view is centred on 0.
    expect(camera.position).toEqual({ x: 1000, y: 0 });
  });

  it('zooms about a pivot, within its limits', () => {
    const camera = makeCamera();
    const pivot = { x: 800, y: 100 };
    const held = camera.toWorld(pivot);
    camera.zoomTo(10, pivot);
    // The zoom of 10 is cut to 2, and the centre shifts to (150, 100) so that (300, 200) stays
    // under the pivot.
    expect([camera.zoom, camera.toWorld(pivot)]).toEqual([2, held]);
  });

  it('glides to the clamped target, and drops the callback of a replaced glide', () => {
    const camera = makeCamera();
    const [replaced, onDone] = [vi.fn(), vi.fn()];
    camera.glideTo({ x: -10, y: 0 }, { onDone: replaced });
    camera.glideTo({ x: 9000, y: 0 }, { onDone });
    camera.advance(750);
    // The clamped way is 1500 units and so takes 1500 ms. Halfway in time, the sine ease has
    // covered sin 45° of it.
    expect(camera.position.x).toBeCloseTo(1500 * Math.SQRT1_2);
    expect(onDone).not.toHaveBeenCalled();
    camera.advance(750);
    // The glide is over by now, so this step must not call `onDone` again.
    camera.advance(750);
    expect([camera.position.x, onDone.mock.calls.length, replaced.mock.calls.length]).toEqual([1500, 1, 0]);
  });
});

describe('MapGestures', () => {
  function setUp(rules: GestureRules = {}) {
    const camera = makeCamera();
    const onDragEnd = vi.fn();
    // The rules are spread anew on each call, so a test can change them in the middle of a
    // gesture.
    return { camera, onDragEnd, gestures: new MapGestures(camera, () => ({ onDragEnd, ...rules })) };
  }
  const at = (x: number, time = 0, id = 1) => ({ x, y: 300, time, id });

  // Five units still count as a tap and six do not. An unlocked finger that strayed is no tap even
  // if it returns; a locked one is judged by where it lifts. The late release keeps the map from
  // coasting.
  it.each([
    { path: [5], locked: false, tap: true, x: 0 },
    { path: [6], locked: false, tap: false, x: -6 },
    { path: [50, 0], locked: false, tap: false, x: 0 },
    { path: [50], locked: true, tap: false, x: 0 },
    { path: [50, 3], locked: true, tap: true, x: 0 },
  ])('takes $path (locked: $locked) as tap: $tap', ({ path, locked, tap, x }) => {
    const { camera, gestures } = setUp({ locked });
    gestures.press(at(0));
    for (const step of path) gestures.move(at(step));
    expect(gestures.release(at(path.at(-1) ?? 0, 1000))).toBe(tap);
    expect([camera.position.x, camera.moving]).toEqual([x, false]);
  });

  it('coasts after a fling, and reports the rest even when a finger catches the map', () => {
    const { camera, gestures, onDragEnd } = setUp();
    gestures.press(at(0));
    gestures.move(at(20, 10));
    gestures.release(at(40, 20));
    camera.advance(100);
    // At 2 units per millisecond a coast reaches 400 units, over 160 of them in the first 100 ms.
    expect(camera.position.x).toBeLessThan(-100);
    expect(onDragEnd).not.toHaveBeenCalled();
    // Stopping the camera drops a coast's `onDone`, yet the end of the drag must still be
    // reported, once.
    gestures.press(at(0, 120));
    gestures.release(at(0, 200));
    expect([camera.moving, onDragEnd.mock.calls.length]).toEqual([false, 1]);
  });

  it('lets a glide run on under a finger while locked, though the finger came before the lock', () => {
    const rules: GestureRules = {};
    const { camera, gestures } = setUp(rules);
    const onDone = vi.fn();
    gestures.press(at(0));
    gestures.move(at(20, 10));
    rules.locked = true;
    camera.glideTo({ x: 500, y: 0 }, { onDone });
    gestures.release(at(40, 20));
    gestures.press(at(40, 30));
    // The way is about 520 units, so 1000 ms finish it. Had the release or the new press stopped
    // the glide, `onDone` would have been dropped.
    camera.advance(1000);
    expect(onDone).toHaveBeenCalledOnce();
  });

  it('zooms by a pinch, which is no tap', () => {
    const { camera, gestures } = setUp();
    gestures.press(at(400));
    gestures.press(at(600, 0, 2));
    gestures.move(at(700, 10, 2));
    // The fingers go from 200 apart to 300, hence 1.5.
    expect(camera.zoom).toBe(1.5);
    expect([gestures.release(at(700, 20, 2)), gestures.release(at(400, 20))]).toEqual([false, false]);
  });
});
