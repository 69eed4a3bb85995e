import { effect } from '@preact/signals';
import { Container } from 'pixi.js';
import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import type { Camera } from '@/platform/canvas/Camera';
import { SharedCanvas } from '@/platform/canvas/SharedCanvas';
import { Scope } from '@/platform/Scope';
import { stageSize } from '@/platform/stage';
import { DialogCtrl } from '../dialogs/DialogCtrl';
import { type BoxProps, box } from '../kit/box';
import { CameraContext } from './CameraContext';
import css from './map.module.css';
import { listenToMap, type MapInput } from './mapInput';

interface MapViewProps extends BoxProps, MapInput {
  /** What is drawn; its children stand at `flip(worldPoint)`. It stays its owner's to destroy. */
  world: Container;
  camera: Camera;
  /** Runs before each frame is drawn, after the camera has moved, with the milliseconds to animate by. */
  onFrame?: (elapsed: number) => void;
  /** `MapLabel`s and `MapSpot`s. */
  children?: ComponentChildren;
}

const ORIGIN = { x: 0, y: 0 };

/** Under a window the map stands still, and is drawn just often enough to show what has changed on it. */
const COVERED_FRAME_MS = 500;

/** Each map that opens tries again after a failure. */
function startCanvas(): void {
  SharedCanvas.instance.prepare().catch((error) => {
    console.warn('The canvas could not be started:', error);
    DialogCtrl.instance.showMsg('加载失败');
  });
}

/** Fills the stage with a map: the canvas, the player's gestures, and DOM that moves along. */
export function MapView(props: MapViewProps) {
  const { world, camera } = props;
  const canvasHost = useRef<HTMLDivElement>(null);
  const labels = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  latest.current = props;

  useLayoutEffect(() => {
    const [host, layer] = [canvasHost.current, labels.current];
    if (!host || !layer) return;
    const scope = new Scope();
    const root = new Container({ isRenderGroup: true, children: [world] });
    scope.add(() => root.destroy());

    let sinceDrawn = 0;
    const followCamera = () => {
      sinceDrawn = COVERED_FRAME_MS;
      const { x, y } = SharedCanvas.instance.snap(camera.toScreen(ORIGIN));
      root.position.set(x, y);
      root.scale.set(camera.zoom);
      layer.style.transform = `translate(${x}px, ${y}px) scale(${camera.zoom})`;
    };
    const update = (elapsed: number) => {
      camera.advance(elapsed);
      sinceDrawn += elapsed;
      const covered = host.closest('[inert]') !== null;
      if (covered && sinceDrawn < COVERED_FRAME_MS) return false;
      sinceDrawn = 0;
      latest.current.onFrame?.(covered ? 0 : elapsed);
      return true;
    };
    scope.add(stageSize.subscribe((size) => camera.resize(size)));
    scope.add(effect(followCamera));
    scope.add(listenToMap(host, camera, () => latest.current));
    startCanvas();
    scope.add(SharedCanvas.instance.show({ host, root, update }));
    return () => scope.dispose();
  }, [world, camera]);

  return (
    <div {...box(props, css.view)} data-surface="dark" data-map>
      <div ref={canvasHost} class={css.canvas} />
      <div ref={labels} class={css.labels}>
        <CameraContext value={camera}>{props.children}</CameraContext>
      </div>
    </div>
  );
}
