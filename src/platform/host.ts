export type HostMethod =
  | 'getCp'
  | 'setGameUserInfo'
  | 'recharge'
  | 'login'
  | 'rlogin'
  | 'alert'
  | 'fin'
  | 'gameOut'
  | 'sdkLogout'
  | 'sdkExit'
  | 'onBegin'
  | 'onEnd'
  | 'onPurchase'
  | 'onUse';

export type HostEvent =
  'JavaLoginBack' | 'ChangeLoginBack' | 'JavaLogoutBack' | 'JavaPayBack' | 'Logout' | 'exit' | 'gameOutEnd';

export type NetworkType = 'none' | 'wifi' | 'mobile';

/** The object that a phone app puts into its web view as `window.wrenfoldHost`. */
interface HostBridge {
  /** "android", or the name of another system. */
  platform(): string;
  networkType(): NetworkType;
  /** `text` is empty for a method that takes none. */
  call(method: HostMethod, text: string): string | null | undefined;
}

declare global {
  var wrenfoldHost: HostBridge | undefined;
  /** How the app answers: it evaluates `wrenfoldHostEvent(name, text)` in its web view. */
  var wrenfoldHostEvent: ((event: HostEvent, text?: string) => void) | undefined;
}

const answers = new EventTarget();

globalThis.wrenfoldHostEvent = (event, text = '') => {
  answers.dispatchEvent(new MessageEvent(event, { data: text }));
};

/** The app around the game, if there is one. In a plain browser its calls do nothing and it never answers. */
export const host = {
  /** Inside a phone app of any system. */
  get isPhoneRuntime(): boolean {
    return globalThis.wrenfoldHost !== undefined;
  },

  get isAndroid(): boolean {
    return globalThis.wrenfoldHost?.platform() === 'android';
  },

  get networkType(): NetworkType {
    return globalThis.wrenfoldHost?.networkType() ?? (navigator.onLine ? 'wifi' : 'none');
  },

  /** Only the Android app has these methods; elsewhere nothing happens. */
  call(method: HostMethod, text = ''): string | undefined {
    return host.isAndroid ? (globalThis.wrenfoldHost?.call(method, text) ?? undefined) : undefined;
  },

  /** Returns the function that stops listening. */
  on(event: HostEvent, listener: (text: string) => void): () => void {
    const deliver = (message: Event) => listener(message instanceof MessageEvent ? String(message.data) : '');
    answers.addEventListener(event, deliver);
    return () => answers.removeEventListener(event, deliver);
  },
};
