/** Something on the page that a finger can reach. */
export interface Control {
  /** The same for controls that do the same thing, such as one button in each row of a list. */
  key: string;
  /** Whether it seems to be a way out of its screen. */
  closes: boolean;
}

export interface Sight {
  scene: string | undefined;
  /** The screens that take taps, from the bottom up. */
  screens: string[];
  controls: Control[];
  /** Texts and elements that should never be on the page. */
  blemishes: string[];
}

interface Probe {
  /** Messages through the page's sockets so far, and the sockets that are still connecting. */
  traffic: { sent: number; received: number; waiting: number };
  look(): Sight;
  /** Taps a control of the last look, or types into it. */
  use(index: number, text: string): void;
}

declare global {
  interface Window {
    probe: Probe;
  }
}

/** Runs in the page before the client does, so it can use nothing from outside its own body. */
export function installProbe(seed: number): void {
  const SHADE = 'div[aria-hidden]';
  const CONTROLS = `button, input, textarea, [role=row][tabindex], [role=dialog][aria-label], ${SHADE}`;
  const LONGEST_CAPTION = 4;
  const ALIKE_TRIED = 3;
  const ROWS_TOLD_APART = 9;
  const traffic = { sent: 0, received: 0, waiting: 0 };
  let reachable: HTMLElement[] = [];

  let luck = seed;
  Math.random = () => {
    luck = (Math.imul(luck, 1664525) + 1013904223) >>> 0;
    return luck / 2 ** 32;
  };

  window.WebSocket = class extends WebSocket {
    constructor(url: string | URL) {
      super(url);
      traffic.waiting++;
      new Promise((ready) => {
        for (const type of ['open', 'close']) this.addEventListener(type, ready);
      }).then(() => traffic.waiting--);
      this.addEventListener('message', () => traffic.received++);
    }

    override send(...message: Parameters<WebSocket['send']>): void {
      traffic.sent++;
      super.send(...message);
    }
  };

  const isPlace = (element: Element) =>
    element.closest('[data-map]') !== null && getComputedStyle(element).pointerEvents === 'none';

  function isUncovered(element: HTMLElement): boolean {
    const { x, y, width, height } = element.getBoundingClientRect();
    return [0.5, 0.03, 0.97].some((share) =>
      element.contains(document.elementFromPoint(x + width * share, y + height * share)),
    );
  }

  function isReachable(element: HTMLElement): boolean {
    if (element.matches(':disabled') || !element.checkVisibility()) return false;
    if (element.matches(`${SHADE}:has(+ * > [data-anchor=btn_close])`)) return false;
    // A row can be scrolled into view, and a place on a map dragged there.
    return element.closest('[data-row]') !== null || isPlace(element) || isUncovered(element);
  }

  /** What tells a control from the others of its anchor: a short caption, or else its row. */
  function detailOf(element: HTMLElement, label: string): string {
    const row = element.closest<HTMLElement>('[data-row]');
    if (!row) return label.length <= LONGEST_CAPTION && !/\d$/.test(element.dataset.anchor ?? '') ? label : '';
    if (element !== row && element.dataset.anchor && label.length <= LONGEST_CAPTION) return label;
    const isOneOfFew = (row.parentElement?.children.length ?? 0) <= ROWS_TOLD_APART;
    return String(isOneOfFew ? row.dataset.row : Number(row.dataset.row) % ALIKE_TRIED);
  }

  function describe(element: HTMLElement, screen: HTMLElement): Control {
    const named = element.closest<HTMLElement>('[data-anchor]')?.dataset.anchor ?? '';
    const anchor = named.replace(/\d+$/, (number) => String(Number(number) % ALIKE_TRIED));
    const label = element.matches(SHADE) ? 'shade' : (element.ariaLabel ?? element.textContent).replace(/[\s\d]/g, '');
    const closes = /close|cancel|back|destroy|^des$/i.test(anchor) || /^(shade|关闭|取消|返回)$/.test(label);
    const name = screen.dataset.screen === 'FiledMap' ? label : `${anchor}:${detailOf(element, label)}`;
    const isOnEveryTab = closes || element.role === 'tab';
    const tab = isOnEveryTab ? undefined : screen.querySelector<HTMLElement>('[role=tab][aria-selected=true]');
    return { key: `${screen.dataset.screen}${tab ? `[${tab.dataset.row}]` : ''}/${name}`, closes };
  }

  function blemishes(): string[] {
    const found = [...document.querySelectorAll('[data-injected]')].map(({ tagName }) => `injected <${tagName}>`);
    for (const screen of document.querySelectorAll<HTMLElement>('[data-screen]')) {
      const [text] =
        /.{0,8}(undefined|null|NaN|Infinity|\[object |native code).{0,4}/.exec(screen.textContent ?? '') ?? [];
      if (text) found.push(`${screen.dataset.screen} shows "${text}"`);
    }
    return found;
  }

  function look(): Sight {
    // Nobody watches, and painting would take most of the run's time.
    document.documentElement.style.opacity = '0';
    for (const animation of document.getAnimations()) {
      if (animation.effect?.getComputedTiming().endTime === Infinity) animation.pause();
      else animation.finish();
    }
    const open = [
      ...document.querySelectorAll<HTMLElement>('[data-screen]:not([inert], [hidden] *, [data-screen=Toasts])'),
    ];
    // What lies under the loading overlay may be typed in, but takes no taps.
    const overlay = open.findIndex(({ dataset }) => dataset.screen === 'LoadingPred');
    const screens = overlay < 0 ? open : open.slice(overlay);
    const found = screens.flatMap((screen) =>
      [...screen.querySelectorAll<HTMLElement>(CONTROLS)]
        .filter(isReachable)
        .map((element) => ({ element, control: describe(element, screen) })),
    );
    reachable = found.map(({ element }) => element);
    return {
      scene: document.querySelector<HTMLElement>('[data-scene]')?.dataset.scene,
      screens: screens.filter((screen) => screen.childElementCount > 0).map((screen) => screen.dataset.screen ?? ''),
      controls: found.map(({ control }) => control),
      blemishes: blemishes(),
    };
  }

  function use(index: number, text: string): void {
    const element = reachable[index];
    if (!element?.isConnected) return;
    element.focus({ preventScroll: true });
    if (
      element instanceof HTMLTextAreaElement ||
      (element instanceof HTMLInputElement && !/check|radio/.test(element.type))
    ) {
      element.value = text;
      element.dispatchEvent(new Event('input', { bubbles: true }));
      element.blur();
    } else {
      element.click();
    }
  }

  window.probe = { traffic, look, use };
}
