import { useErrorBoundary } from 'preact/hooks';
import { anchors } from '../anchors';
import { guide } from '../guide';
import css from './ScreenHost.module.css';
import type { Drawable } from './ScreenStack';

/** A component of its own, so that it is drawn again only for the signals that `render` reads. */
function ScreenBody({ screen }: { screen: Drawable }) {
  return <>{screen.render()}</>;
}

export function ScreenHost({ screen, covered }: { screen: Drawable; covered: boolean }) {
  // A screen that cannot be drawn must not keep the rest of the game out of reach.
  const [failure] = useErrorBoundary((error) => {
    console.error(`${screen.name} could not be drawn:`, error);
    screen.destroy();
  });

  const reportTap = (event: MouseEvent) => {
    const control = anchors.at(event.target);
    if (!control || !guide.report(screen.name, 'tap', control)) return;
    event.preventDefault();
    event.stopPropagation();
  };

  return (
    <div class={css.screen} data-screen={screen.name} inert={covered} onClickCapture={reportTap}>
      {!failure && <ScreenBody screen={screen} />}
    </div>
  );
}
