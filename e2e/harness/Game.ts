import { expect, type Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox';
import { HOST, type Lord } from '../../sandbox/core';
import { type Entry, PASSWORD, prepareLord } from '../../sandbox/entry';
import { SERVERS } from '../../sandbox/login/servers';
import { Client } from './Client';
import { ScriptedHost } from './ScriptedHost';
import type { Site } from './serveSite';
import { rememberToasts } from './toasts';

const LOGO_MS = 6000;

/** What the players of one journey share. */
export interface World {
  readonly sandbox: Sandbox;
  readonly site: Site;
  readonly players: Game[];
  /** For measurements: the pages keep their own clocks, which then cannot be moved. */
  readonly realTime: boolean;
  newPage(): Promise<Page>;
}

/** One player's game, with the sandbox behind it. */
export class Game extends Client {
  readonly sandbox: Sandbox;
  readonly site: Site;
  readonly host: ScriptedHost;
  private ownLord: Lord | undefined;

  constructor(
    page: Page,
    private readonly world: World,
  ) {
    super(page);
    this.sandbox = world.sandbox;
    this.site = world.site;
    this.host = new ScriptedHost(page);
    world.players.push(this);
  }

  /** The player's lord in the sandbox. */
  get lord(): Lord {
    if (!this.ownLord) throw new Error('There is no lord before game.enter()');
    return this.ownLord;
  }

  /** Serves settings that point at this journey's sandbox, with any further ones. */
  configure(settings: Record<string, string | number> = {}): void {
    const pages = { private: 'pages/privacy.html', service: 'pages/service.html' };
    const all = { ip: HOST, port: this.sandbox.port, cp: 22101101, phoneType: 1, ...pages, ...settings };
    const lines = Object.entries(all).map(([key, value]) => `${key}=${value}\r\n`);
    this.site.overrides.set('ip.txt', lines.join(''));
  }

  /** Opens the page, or opens it again, and stops at the loading scene. */
  async load(): Promise<void> {
    const isNew = this.page.url() === 'about:blank';
    if (isNew) await rememberToasts(this.page);
    if (isNew && !this.world.realTime) await this.page.clock.install({ time: this.sandbox.clock.now() });
    await this.page.goto(this.site.url);
  }

  async passLogo(): Promise<void> {
    await expect(this.screen('Loading')).toHaveAttribute('data-state', 'ready', { timeout: 30_000 });
    if (!this.world.realTime) await this.page.clock.fastForward(LOGO_MS);
    await this.inScene('Login');
  }

  /** From nothing to the login scene. */
  async start(): Promise<void> {
    await this.load();
    await this.passLogo();
  }

  /** From nothing to the main scene, by the road that a player takes. */
  async enter(entry: Entry = {}): Promise<void> {
    await this.reachServers(entry);
    await this.tap('Login/btn_start');
    await this.inMain();
  }

  /** From nothing to the list of game servers, with the lord's own one chosen. */
  async reachServers(entry: Entry = {}): Promise<void> {
    const { account = this.defaultAccount } = entry;
    const returning = this.ownLord !== undefined;
    this.ownLord = prepareLord(this.sandbox, { ...entry, account });

    await this.start();
    if (!returning) await this.tap('alert/btn_agree');
    await this.tap('LoginNotice/btn_close');
    if (returning) await this.tap('Login/btn_change_accounts');
    await this.signIn(account, PASSWORD);
    await expect(this.anchor('Login/servers', 0)).toContainText(SERVERS[this.lord.realm.key].name);
  }

  async signIn(account: string, password: string): Promise<void> {
    await this.fill('Login/s1', account);
    await this.fill('Login/s2', password);
    await this.tap('Login/btn_login');
  }

  /** Waits until the main scene runs and its loading bar has gone. */
  async inMain(): Promise<void> {
    await this.inScene('Main');
    await expect(this.screen('Loadbar')).toHaveCount(0, { timeout: 30_000 });
  }

  /** Another player in a browser of his own, who has entered unless `entry` is false. */
  async another(entry: Entry | false = {}): Promise<Game> {
    const other = new Game(await this.world.newPage(), this.world);
    if (entry) await other.enter(entry);
    return other;
  }

  /** Moves every player's clock and the sandbox's together. A page's timers that fall due fire once. */
  async advance(ms: number): Promise<void> {
    // The sandbox goes first: a client whose countdown ends asks the server, which must agree that it has.
    this.sandbox.clock.advance(ms);
    await Promise.all(this.world.players.map(({ page }) => page.clock.fastForward(ms)));
  }

  private get defaultAccount(): string {
    return `player${this.world.players.indexOf(this) + 1}`;
  }
}
