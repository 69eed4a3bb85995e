import { useErrorBoundary, useLayoutEffect } from 'preact/hooks';
import { anchors } from '../anchors';
import { guide } from '../guide';
import css from './ScreenHost.module.css';
import { type Drawable, stack } from './ScreenStack';

/** A component of its own, so that it is drawn again only for the signals that `render` reads. */
function ScreenBody({ screen }: { screen: Drawable }) {
  const content = screen.render();
  useLayoutEffect(() => {
    screen.blank.value = !content;
  });
  return <>{content}</>;
}

export function ScreenHost({ screen, covered }: { screen: Drawable; covered: boolean }) {
  // A screen that cannot be drawn must not keep the rest of the game out of reach.
  const [failure] = useErrorBoundary((error) => {
    console.error(`${screen.name} could not be drawn:`, error);
    screen.destroy();
  });

  const catchTap = (event: MouseEvent) => {
    const control = anchors.at(event.target);
    if (!stack.holdsTapsOn(screen) && !(control && guide.report(screen.name, 'tap', control))) return;
    event.preventDefault();
    event.stopPropagation();
  };
  // In a text field it presses no button, but it may send what was typed.
  const catchEnter = (event: KeyboardEvent) => {
    if (event.key === 'Enter' && stack.holdsTapsOn(screen)) event.stopPropagation();
  };

  return (
    <div
      class={css.screen}
      data-screen={screen.name}
      inert={covered}
      onClickCapture={catchTap}
      onKeyDownCapture={catchEnter}
    >
      {!failure && <ScreenBody screen={screen} />}
    </div>
  );
}
