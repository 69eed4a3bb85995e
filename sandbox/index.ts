import type { Area } from './core/area';
import { Clock } from './core/Clock';
import { findAreas } from './core/findAreas';
import { LiveSite } from './core/LiveSite';
import { type Listener, listen } from './core/listen';
import { StateFile } from './core/StateFile';
import { Sandbox } from './Sandbox';

export { Clock, Sandbox };

export interface SandboxOptions {
  /** The login server's port; the realms take the next two. With 0, all three take free ones. */
  port?: number;
  /** Without one, nothing is kept. */
  stateFile?: string;
  clock?: Clock;
  /** Answers clients late, in another order and with fewer fields, as other servers may. */
  contrary?: boolean;
  /** In place of the files in `areas/`. */
  areas?: readonly Area[];
}

/** Starts the login server and both game servers on the loopback address. */
export async function startSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const { port = 0, stateFile, clock = new Clock(), contrary = false, areas = await findAreas() } = options;
  const file = stateFile === undefined ? undefined : new StateFile(stateFile);
  const site = new LiveSite(areas, clock, file?.load());
  site.isContrary = contrary;
  const realms = Object.values(site.realms);
  const listeners: Listener[] = [];

  async function shutDown(): Promise<void> {
    await Promise.all(listeners.map((listener) => listener.close()));
    site.onChange = undefined;
    try {
      if (isServing) file?.save(site);
    } finally {
      for (const realm of realms) realm.agenda.clear();
    }
  }

  let isServing = false;
  let stopping: Promise<void> | undefined;
  try {
    const login = await listen(port, site);
    listeners.push(login);
    for (const realm of realms) {
      const listener = await listen(port === 0 ? 0 : port + listeners.length, site, realm);
      listeners.push(listener);
      realm.port = listener.port;
    }
    // Only now is the file ours: a sandbox that found its ports taken must not overwrite the running one's state.
    isServing = true;
    site.onChange = () => file?.saveSoon(site);
    return new Sandbox(site, login.port, () => {
      stopping ??= shutDown();
      return stopping;
    });
  } catch (error) {
    await shutDown();
    throw error;
  }
}
