import { CanvasRenderer, type Renderer, WebGLRenderer } from 'pixi.js';
import { hasGpu } from './hasGpu';

/**
 * Pixi would choose a renderer by itself, but then fetch it with a script of its own. Older browsers never ask again for
 * one that failed to arrive, and every map would stay empty.
 */
export async function createRenderer(): Promise<Renderer> {
  const renderer = hasGpu() ? new WebGLRenderer() : new CanvasRenderer();
  // The extensions are another such script: filters, which no map uses, and taps and keys, which belong to the DOM.
  await renderer.init({ background: '#17110d', antialias: true, skipExtensionImports: true });
  // Pixi itself forgets only what the first sixteen texture units held, and leaves the others black.
  renderer.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
  return renderer;
}
