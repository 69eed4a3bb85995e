import type { HostEvent, HostMethod } from '@/platform/host';
import { type HostCall, type HostScript, installHost } from '../e2e/harness/installHost';
import { openPage } from './page';
import { inMain, tap } from './player';
import { lordOf } from './world';

const PARTNERS_CHANNEL = '12149101';

const calls: HostCall[] = [];
globalThis.recordHostCall = (...call) => void calls.push(call);

/** The phone app around the page. */
export const phone = {
  /** Before entering. It lasts for the whole test. */
  install(script: HostScript = {}): void {
    installHost(script);
  },
  remove(): void {
    globalThis.wrenfoldHost = undefined;
    calls.length = 0;
  },
  /** The texts with which a method has been called. */
  callsOf: (method: HostMethod) => calls.filter(([called]) => called === method).map(([, text]) => text),
  emit: (event: HostEvent, text?: string) => globalThis.wrenfoldHostEvent?.(event, text),
};

/** As `enter`, through the app of a partner, who signs his users in and takes their payments. */
export async function enterThroughApp() {
  const account = 'user-7';
  const lord = lordOf({ account, password: account });
  phone.install({ returns: { getCp: PARTNERS_CHANNEL }, answers: { login: ['JavaLoginBack', `1#${account}`] } });
  await openPage();
  for (const path of ['alert/btn_agree', 'LoginNotice/btn_close', 'Login/onQuickGame', 'Login/btn_start'] as const)
    await tap(path);
  await inMain();
  return lord;
}
