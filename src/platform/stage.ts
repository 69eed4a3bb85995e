import { signal } from '@preact/signals';

const DESIGN_WIDTH = 1920;
const DESIGN_HEIGHT = 1080;

export interface StageSize {
  /** In design units; never less than the design size. */
  readonly width: number;
  readonly height: number;
  /** Window pixels to a design unit. */
  readonly scale: number;
}

/** The design size always fits; the window's spare side makes the stage wider or taller. */
function fitStage(windowWidth: number, windowHeight: number): StageSize {
  const scale = Math.min(windowWidth / DESIGN_WIDTH, windowHeight / DESIGN_HEIGHT);
  if (scale <= 0) return { width: DESIGN_WIDTH, height: DESIGN_HEIGHT, scale: 1 };
  return { width: windowWidth / scale, height: windowHeight / scale, scale };
}

export const stageSize = signal(fitStage(DESIGN_WIDTH, DESIGN_HEIGHT));

/** Keeps `stageSize` in step with the window until the returned function is called. */
export function followWindow(): () => void {
  const refit = () => {
    stageSize.value = fitStage(window.innerWidth, window.innerHeight);
  };
  // Some phones report the old size until a frame after they have turned.
  const refitNextFrame = () => requestAnimationFrame(refit);
  refit();
  window.addEventListener('resize', refit);
  window.addEventListener('orientationchange', refitNextFrame);
  return () => {
    window.removeEventListener('resize', refit);
    window.removeEventListener('orientationchange', refitNextFrame);
  };
}

/** A window point in design units from the stage's top left corner. */
export function toStage(clientX: number, clientY: number): { x: number; y: number } {
  const { scale } = stageSize.peek();
  return { x: clientX / scale, y: clientY / scale };
}
