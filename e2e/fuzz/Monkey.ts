import type { RecordType, RequestName } from '@/protocol';
import type { Random } from '../../content/pipeline/random';
import type { Entry } from '../../sandbox/entry';
import type { Game } from '../harness/Game';
import type { Explorer } from './Explorer';
import { HOSTILE_TEXTS } from './garble';
import { type Control, installProbe, type Sight } from './probe';

const TYPED_TEXTS = ['1', '12', '999999999999', '桃园', '刘备', ...HOSTILE_TEXTS];
const TAP_MS = 400;
/** More than entering takes, so that the page's clock can be stopped at a known time. */
const ENTRY_MS = 600_000;
/** Messages that were under way when a socket ended are waited for no longer than this. */
const LOST_MESSAGE_MS = 2000;
const LOADING_MS = 10_000;
const LOADING_STEP_MS = 100;
const FROZEN_MS = 60_000;
const TAPS_TO_GET_HOME = 80;
const TRAIL_LENGTH = 8;
const HOME_BUTTON = 'MainView/btn_storage';

/** Plays one page blindly, on a clock that moves only between taps, and notes what goes wrong. */
export class Monkey {
  sight: Sight = { scene: undefined, screens: [], controls: [], blemishes: [] };
  /** The requests that the last action led to. */
  asked: RequestName[] = [];
  /** What stands between the sandbox and the client. */
  tamper: ((record: RecordType<unknown>, values: object) => object) | undefined;
  private readonly trail: string[] = [];
  private readonly server = { heard: 0, told: 0 };

  constructor(
    readonly game: Game,
    private readonly explorer: Explorer,
    private readonly chance: Random,
    private readonly report: (fault: string, trail: readonly string[]) => void,
  ) {}

  async enter(entry: Entry): Promise<void> {
    const { page, sandbox } = this.game;
    sandbox.site.received.length = 0;
    sandbox.site.tamper = (record, values) => {
      this.server.told++;
      return this.tamper?.(record, values) ?? values;
    };
    page.on('request', (request) => {
      if (request.url().includes('//elsewhere.invalid')) this.fault(`The page fetched ${request.url()}`);
    });
    await page.addInitScript(installProbe, this.chance.int(1, 2 ** 31));
    await this.game.enter(entry);
    await page.clock.pauseAt(sandbox.clock.now() + ENTRY_MS);
    sandbox.clock.advance(ENTRY_MS);
    await this.settle();
    // The client has measured the server's time against a running clock. Now it does so against the stopped one.
    await this.reconnect();
  }

  /** Taps whatever the explorer likes best. */
  async roam(): Promise<Control | undefined> {
    const control = this.explorer.choose(this.sight);
    await (control ? this.use(control) : this.wait(1000));
    return control;
  }

  async wait(ms: number): Promise<void> {
    this.game.sandbox.clock.advance(ms);
    await this.unlessFrozen(this.game.page.clock.fastForward(ms));
    await this.settle();
    this.sight = await this.unlessFrozen(this.game.page.evaluate(() => window.probe.look()));
    this.explorer.see(this.sight);
    for (const fault of [...this.sight.blemishes, ...this.game.errors.splice(0)]) this.fault(fault);
  }

  /** Cuts the connection, and accepts the offer to reconnect. */
  async reconnect(midFrame = false): Promise<void> {
    const { game } = this;
    this.note('cut');
    game.sandbox.cut(game.lord, { midFrame });
    if (midFrame) this.server.told++;
    await game.screen('CloseDialog').waitFor({ state: 'attached' });
    await this.wait(TAP_MS);
    await this.useNamed('CloseDialog/btn_sure');
    await this.passLoading();
  }

  /** Closes what is open until the main screen shows, and proves by opening the bag that it works. */
  async goHome(): Promise<void> {
    const tried = new Map<string, number>();
    const wear = ({ key, closes }: Control) => (tried.get(key) ?? 0) + (closes || /btn_sure/.test(key) ? 0 : 1.5);
    for (let taps = 0; taps < TAPS_TO_GET_HOME && this.sight.scene === 'Main'; taps++) {
      if (await this.useNamed(HOME_BUTTON)) {
        if (await this.useNamed('ItemStorageView/btn_close')) return;
        continue;
      }
      const [control] = this.sight.controls.toSorted((a, b) => wear(a) - wear(b));
      if (control) tried.set(control.key, (tried.get(control.key) ?? 0) + 1);
      await (control ? this.use(control) : this.wait(2000));
      await this.passLoading();
    }
    if (this.sight.scene === 'Main') this.fault(`The player is stuck on ${this.sight.screens.join(', ')}`);
  }

  note(event: string): void {
    if (process.env.WRENFOLD_FUZZ_TRACE) console.log(`· ${event}`);
    if (this.trail.push(event) > TRAIL_LENGTH) this.trail.shift();
  }

  fault(text: string): void {
    this.report(text, this.trail);
  }

  /** Pictures arrive in real time. However long they take, the same time passes in the game. */
  async passLoading(): Promise<void> {
    const { clock } = this.game.sandbox;
    const isLoading = () => this.sight.screens.includes('Loadbar');
    if (!isLoading()) return;
    const end = clock.now() + LOADING_MS;
    for (const deadline = Date.now() + FROZEN_MS; isLoading() && Date.now() < deadline; ) {
      await this.game.page.waitForTimeout(LOADING_STEP_MS);
      await this.wait(LOADING_STEP_MS);
    }
    await this.wait(Math.max(end - clock.now(), 0));
  }

  /** False if there is no such control. */
  async useNamed(path: string): Promise<boolean> {
    const control = this.sight.controls.find(({ key }) => key.startsWith(`${path}:`));
    if (control) await this.use(control);
    return control !== undefined;
  }

  private async use(control: Control): Promise<void> {
    this.note(control.key);
    this.asked = [];
    const action = { index: this.sight.controls.indexOf(control), text: this.chance.pick(TYPED_TEXTS) };
    await this.unlessFrozen(this.game.page.evaluate(({ index, text }) => window.probe.use(index, text), action));
    await this.settle();
    await this.wait(TAP_MS);
  }

  /** Waits until each side has had all that the other sent. */
  private async settle(): Promise<void> {
    const { server } = this;
    for (let deadline = Date.now() + LOST_MESSAGE_MS, last = ''; ; ) {
      const traffic = await this.unlessFrozen(this.game.page.evaluate(() => window.probe.traffic));
      const heard = this.game.sandbox.site.received.splice(0);
      this.asked.push(...heard.map(({ name }) => name));
      server.heard += heard.length;
      if (traffic.waiting === 0 && traffic.sent === server.heard && traffic.received === server.told) return;
      const state = JSON.stringify([traffic, server]);
      if (state !== last) [last, deadline] = [state, Date.now() + LOST_MESSAGE_MS];
      if (Date.now() < deadline) continue;
      Object.assign(server, { heard: traffic.sent, told: traffic.received });
      return;
    }
  }

  private async unlessFrozen<T>(work: Promise<T>): Promise<T> {
    let timer: NodeJS.Timeout | undefined;
    const frozen = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('The page is frozen')), FROZEN_MS);
    });
    return Promise.race([work, frozen]).finally(() => clearTimeout(timer));
  }
}
