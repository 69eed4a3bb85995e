const SOFTWARE_GL = /swiftshader|llvmpipe|softpipe|basic render/i;

function detect(): boolean {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return false;
  const info = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(info?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return !SOFTWARE_GL.test(name);
}

let answer: boolean | undefined;

/** WebGL without a GPU is many times slower than the plain canvas, which is then used instead. */
export function hasGpu(): boolean {
  answer ??= detect();
  return answer;
}
