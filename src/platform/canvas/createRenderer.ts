import { autoDetectRenderer, type Renderer } from 'pixi.js';
import { hasGpu } from './hasGpu';

export async function createRenderer(): Promise<Renderer> {
  const renderer = await autoDetectRenderer({
    preference: hasGpu() ? ['webgl', 'canvas'] : ['canvas'],
    background: '#17110d',
    antialias: true,
    // Taps and keys belong to the DOM above the canvas.
    eventFeatures: { click: false, move: false, globalMove: false, wheel: false },
    accessibilityOptions: { activateOnTab: false },
  });
  renderer.events.setTargetElement(document.createElement('div'));
  // Pixi itself forgets only what the first sixteen texture units held, and leaves the others black.
  renderer.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
  return renderer;
}
