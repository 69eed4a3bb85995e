import type { Page } from '@playwright/test';
import type { HostEvent, HostMethod, NetworkType } from '@/platform/host';

interface HostScript {
  platform?: string;
  network?: NetworkType;
  /** What a method returns, such as the channel code for `getCp`. */
  returns?: Partial<Record<HostMethod, string>>;
  /** The event with which the app answers a method. */
  answers?: Partial<Record<HostMethod, [event: HostEvent, text: string]>>;
}

/** A phone app around the page, injected as the same bridge that a real one provides. */
export class ScriptedHost {
  /** Every call so far, across restarts of the page. */
  readonly calls: [method: HostMethod, text: string][] = [];

  constructor(private readonly page: Page) {}

  /** Before the page is opened. */
  async install(script: HostScript = {}): Promise<void> {
    await this.page.exposeFunction('recordHostCall', (method: HostMethod, text: string) => {
      this.calls.push([method, text]);
    });
    await this.page.addInitScript(({ platform = 'android', network = 'wifi', returns, answers }) => {
      globalThis.wrenfoldHost = {
        platform() {
          return platform;
        },
        networkType() {
          return navigator.onLine ? network : 'none';
        },
        call(method, text) {
          Reflect.get(globalThis, 'recordHostCall')(method, text);
          const answer = answers?.[method];
          if (answer) setTimeout(() => globalThis.wrenfoldHostEvent?.(...answer));
          return returns?.[method];
        },
      };
    }, script);
  }

  /** The texts with which a method was called. */
  callsOf(method: HostMethod): string[] {
    return this.calls.filter(([called]) => called === method).map(([, text]) => text);
  }

  async emit(event: HostEvent, text = ''): Promise<void> {
    await this.page.evaluate((answer) => globalThis.wrenfoldHostEvent?.(answer.event, answer.text), { event, text });
  }
}
