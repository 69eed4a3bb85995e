import type { Page } from '@playwright/test';
import type { HostEvent, HostMethod } from '@/platform/host';
import { type HostCall, type HostScript, installHost } from './installHost';

/** A phone app around the page. */
export class ScriptedHost {
  /** Every call so far, across restarts of the page. */
  readonly calls: HostCall[] = [];

  constructor(private readonly page: Page) {}

  /** Before the page is opened. */
  async install(script: HostScript = {}): Promise<void> {
    await this.page.exposeFunction('recordHostCall', (...call: HostCall) => void this.calls.push(call));
    await this.page.addInitScript(installHost, script);
  }

  /** The texts with which a method was called. */
  callsOf(method: HostMethod): string[] {
    return this.calls.filter(([called]) => called === method).map(([, text]) => text);
  }

  async emit(event: HostEvent, text = ''): Promise<void> {
    await this.page.evaluate((answer) => globalThis.wrenfoldHostEvent?.(answer.event, answer.text), { event, text });
  }
}
