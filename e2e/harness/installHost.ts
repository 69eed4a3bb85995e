import type { HostEvent, HostMethod, NetworkType } from '@/platform/host';

export type HostCall = [method: HostMethod, text: string];

export interface HostScript {
  platform?: string;
  network?: NetworkType;
  /** What a method returns, such as the channel code for `getCp`. */
  returns?: Partial<Record<HostMethod, string>>;
  /** The event with which the app answers a method. */
  answers?: Partial<Record<HostMethod, [event: HostEvent, text: string]>>;
}

declare global {
  var recordHostCall: ((...call: HostCall) => void) | undefined;
}

/** Puts the bridge of a phone app into the page. It is sent there as text, so it uses nothing from around it. */
export function installHost({ platform = 'android', network = 'wifi', returns, answers }: HostScript): void {
  globalThis.wrenfoldHost = {
    platform: () => platform,
    networkType: () => (navigator.onLine ? network : 'none'),
    call(method, text) {
      globalThis.recordHostCall?.(method, text);
      const answer = answers?.[method];
      if (answer) setTimeout(() => globalThis.wrenfoldHostEvent?.(...answer));
      return returns?.[method];
    },
  };
}
