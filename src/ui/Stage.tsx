import type { ComponentChildren } from 'preact';
import { useLayoutEffect } from 'preact/hooks';
import { followWindow, stageSize } from '@/platform/stage';
import { Toasts } from './dialogs/Toasts';
import { TouchEffects } from './effects/TouchEffects';
import css from './Stage.module.css';
import { LAYERS } from './stack/layers';
import { pauses } from './stack/pauseTaps';
import { ScreenHost } from './stack/ScreenHost';
import { type Drawable, stack } from './stack/ScreenStack';

/** A long press is no request for the browser's menu, except in a text field. */
function refuseMenu(event: MouseEvent) {
  if (event.target instanceof Element && !event.target.closest('input, textarea')) event.preventDefault();
}

const isModal = ({ modal, blank }: Drawable) => modal === true && !blank.value;

/** In front where nothing is modal. */
const GROUND = { id: 0, layer: 'dialog_top' };

/** The scaled stage: the scene's own picture, and every layer of screens above it. */
export function Stage({ children }: { children?: ComponentChildren }) {
  useLayoutEffect(followWindow, []);
  const { width, height, scale } = stageSize.value;
  const visible = stack.visible.value;
  const frontModal = visible.findLastIndex(isModal);
  // An interlude leaves the pause of what it covers in place, so that none begins when it closes.
  const settling = [GROUND, ...visible.filter(isModal)].slice(visible[frontModal]?.isInterlude ? -2 : -1);
  return (
    <main
      class={css.stage}
      style={{ width: `${width}px`, height: `${height}px`, transform: `scale(${scale})` }}
      onContextMenu={refuseMenu}
    >
      <div class={css.scene} inert={frontModal >= 0}>
        {children}
      </div>
      {LAYERS.map((layer) => {
        const isConcealed = stack.concealed.value.has(layer);
        // A concealed map must give up the canvas. All else stays as the player left it.
        const screens = isConcealed && layer === 'map' ? [] : stack.in(layer);
        return (
          <div key={layer} class={css.layer} data-layer={layer} hidden={isConcealed}>
            {screens.map((screen) => (
              <ScreenHost key={screen.id} screen={screen} covered={visible.indexOf(screen) < frontModal} />
            ))}
            {settling.map(
              (front) =>
                front.layer === layer && <div key={`front ${front.id} ${pauses.value}`} class={css.settling} />,
            )}
            {layer === 'tips' && <Toasts />}
          </div>
        );
      })}
      <TouchEffects />
    </main>
  );
}
