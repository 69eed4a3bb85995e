import { autoDetectRenderer, type Renderer } from 'pixi.js';

const SOFTWARE_GL = /swiftshader|llvmpipe|softpipe|basic render/i;

/** WebGL without a GPU is many times slower than the plain canvas. */
function hasGpu(): boolean {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return false;
  const info = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(info?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return !SOFTWARE_GL.test(name);
}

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
  return renderer;
}
