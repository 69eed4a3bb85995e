import { effect, untracked } from '@preact/signals';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { guideOverlay } from '@/game/guide/guideOverlay';
import { guide, type StageRect } from '@/ui';
import { type Hint, HintStep } from './Hint';
import { FIRST_HINTS, HINTS } from './hints';

const manager = GuideManager.instance;

/** A box that no touch lands in. */
const NOWHERE: StageRect = { x: 0, y: 0, width: -1, height: -1 };

/** Between two hints any touch ends the go-to, so that one that leads nowhere cannot linger. */
function awaitNextHint() {
  guideOverlay.current?.setActive(false);
  manager.openGuideOFCanvas(NOWHERE);
}

/** Moves the arrow of a go-to from screen to screen. Returns what stops it. */
export function followHints(): () => void {
  let shown: Hint | undefined;

  function show(hint: Hint | undefined) {
    const step = GuideData.instance.getStep1(0, hint?.step ?? HintStep.control);
    if (!hint || !step) return manager.closeGuideOFCanvas();
    awaitNextHint();
    shown = hint;
    guideOverlay.current?.openClickArrow(hint, step, (box) => manager.openGuideOFCanvas(box));
  }

  function follow({ leadsTo }: Hint) {
    shown = undefined;
    if (leadsTo === 'screen') awaitNextHint();
    else show(leadsTo);
  }

  const stopListening = guide.listen((screen, moment, data) => {
    if (guide.running) return false;
    const rule = FIRST_HINTS[screen]?.[moment] ?? (guide.hinting ? HINTS[screen]?.[moment] : undefined);
    if (rule) show(rule(data as never));
    else if (shown?.anchor.startsWith(`${screen}/`)) {
      // A tap on anything else has ended the go-to before it is reported.
      if (moment === 'tap') follow(shown);
      if (moment === 'close') show(undefined);
    }
    return false;
  });

  const stopWatching = effect(() => {
    if (!guide.hinting) shown = undefined;
    else if (!guide.running) untracked(awaitNextHint);
  });

  return () => {
    stopListening();
    stopWatching();
    if (guide.hinting) manager.closeGuideOFCanvas();
  };
}
