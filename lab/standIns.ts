/*
 * Prepares the simulated browser for the game: time moves only when a test advances it, sockets go
 * through LineSocket, files come from disk, and sound and drawing do nothing. installStandIns()
 * has to run before the game's modules are imported, because vi.doMock affects only later imports.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { vi } from 'vitest';
import { LineSocket } from './line';
import { LOGIN_PORT } from './world';

const ROOT = join(dirname(fileURLToPath(import.meta.url)), '..');
const FRAME_MS = 50;

const SETTINGS = ['ip=sandbox', `port=${LOGIN_PORT}`, 'cp=22101101', 'phoneType=1', 'private=p', 'service=s'];

const MADE: Record<string, () => string> = {
  'ip.txt': () => SETTINGS.join('\n'),
  // A phone looks for a newer release first, and finds its own.
  'project.manifest': () =>
    JSON.stringify({ ...JSON.parse(readFileSync(join(ROOT, 'release.json'), 'utf8')), files: {} }),
};

async function fetchFile(url: string): Promise<Response> {
  // The leading slash goes, so that "/ip.txt" finds the key "ip.txt" in MADE.
  const path = decodeURIComponent(new URL(url).pathname).slice(1);
  const file = join(ROOT, '.content/public', path);
  const made = MADE[path]?.();
  // Generated text wins over a file of the same path; 404 is left for when there is neither.
  if (made === undefined && !existsSync(file)) return new Response(null, { status: 404 });
  return new Response(made ?? readFileSync(file));
}

class SilentHowl {
  constructor({ onload }: { onload?: () => void }) {
    // Deferred, so that the caller has its object before onload runs.
    setTimeout(() => onload?.());
  }
  loop() {}
  rate() {}
  volume() {}
  play() {}
  stop() {}
}

class BlankRenderer {
  readonly canvas = document.createElement('canvas');
  async init() {}
  render() {}
  resize() {}
  resetState() {}
}

class InstalledFont {
  async load() {
    return this;
  }
}

/** Nothing moves, but the end comes when it should. */
function animate(_frames: unknown, options?: number | KeyframeAnimationOptions) {
  // A missing or non-numeric duration such as "auto" becomes 0.
  const duration = Number(typeof options === 'object' ? options.duration : options) || 0;
  const flight = { onfinish: undefined as (() => void) | undefined, cancel: () => clearTimeout(timer) };
  // The caller sets onfinish after animate() returns, so it is looked up only when the timer
  // fires.
  const timer = setTimeout(() => flight.onfinish?.(), duration);
  return flight;
}

/** Nothing is laid out: whatever is shown lies in one place, in view. */
function getBoundingClientRect(this: Element) {
  return this.closest('[hidden]') ? new DOMRect() : new DOMRect(400, 300, 60, 40);
}

/** Puts simple things in the place of what happy-dom lacks, of the network, and of time. */
export async function installStandIns(): Promise<void> {
  // Only these are faked; microtasks stay real, so promises settle without the clock being
  // advanced.
  vi.useFakeTimers({
    now: Date.UTC(2026, 5, 18, 4),
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });
  const globals = {
    WebSocket: LineSocket,
    fetch: fetchFile,
    createImageBitmap: async () => ({ width: 4096, height: 4096, close() {} }),
    FontFace: InstalledFont,
    // Built on the faked setTimeout, so frames come at 20 per simulated second.
    requestAnimationFrame: (draw: FrameRequestCallback) => setTimeout(() => draw(performance.now()), FRAME_MS),
    cancelAnimationFrame: (id: number) => clearTimeout(id),
  };
  for (const [name, standIn] of Object.entries(globals)) vi.stubGlobal(name, standIn);
  Object.assign(Element.prototype, { animate, getBoundingClientRect, setPointerCapture() {}, scrollIntoView() {} });
  Object.defineProperty(document, 'fonts', { value: { add() {}, ready: Promise.resolve() } });

  // Loaded before it is mocked, so that all but the two renderers stay real.
  const pixi = await import('pixi.js');
  vi.doMock('pixi.js', () => ({ ...pixi, WebGLRenderer: BlankRenderer, CanvasRenderer: BlankRenderer }));
  vi.doMock('howler', () => ({ Howl: SilentHowl, Howler: { mute() {} } }));
}
