import type { HostEvent, HostMethod, NetworkType } from '@/platform/host';
import { openPage } from './page';
import { inMain, tap } from './player';
import { type Entry, lordOf } from './world';

interface PhoneApp {
  platform?: string;
  network?: NetworkType;
  /** What a method returns, such as the channel code for `getCp`. */
  returns?: Partial<Record<HostMethod, string>>;
  /** The event with which the app answers a method. */
  answers?: Partial<Record<HostMethod, [event: HostEvent, text: string]>>;
}

const PARTNERS_CHANNEL = '12149101';

let calls: [method: HostMethod, text: string][] = [];

/** The phone app around the page. */
export const phone = {
  /** Before entering. It lasts for the whole test. */
  install({ platform = 'android', network = 'wifi', returns, answers }: PhoneApp = {}): void {
    globalThis.wrenfoldHost = {
      platform: () => platform,
      networkType: () => network,
      call(method, text) {
        calls.push([method, text]);
        const answer = answers?.[method];
        if (answer) setTimeout(() => phone.emit(...answer));
        return returns?.[method];
      },
    };
  },
  remove(): void {
    globalThis.wrenfoldHost = undefined;
    calls = [];
  },
  /** The texts with which a method has been called. */
  callsOf: (method: HostMethod) => calls.filter(([called]) => called === method).map(([, text]) => text),
  emit: (event: HostEvent, text?: string) => globalThis.wrenfoldHostEvent?.(event, text),
};

/** As `enter`, through the app of a partner, who signs his users in and takes their payments. */
export async function enterThroughApp(entry: Entry = {}) {
  const { account = 'user-7' } = entry;
  const lord = lordOf({ ...entry, account, password: account });
  phone.install({ returns: { getCp: PARTNERS_CHANNEL }, answers: { login: ['JavaLoginBack', `1#${account}`] } });
  await openPage();
  for (const path of ['alert/btn_agree', 'LoginNotice/btn_close', 'Login/onQuickGame', 'Login/btn_start'] as const)
    await tap(path);
  await inMain();
  return lord;
}
