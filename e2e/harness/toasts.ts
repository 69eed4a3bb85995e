import type { Page } from '@playwright/test';

declare global {
  interface Window {
    toastsSincePress?: Set<Element>;
  }
}

/** A toast lasts three seconds, and a busy machine can take longer than that to look. So the page remembers them. */
export async function rememberToasts(page: Page): Promise<void> {
  await page.addInitScript(`{
    const seen = (window.toastsSincePress = new Set());
    const look = () => document.querySelectorAll('[data-layer="tips"] [data-anchor="toast"]').forEach((toast) => seen.add(toast));
    addEventListener('pointerdown', () => { seen.clear(); look(); }, true);
    const watch = new MutationObserver(look);
    const findLayer = new MutationObserver(() => {
      const layer = document.querySelector('[data-screen="Toasts"]');
      if (!layer) return;
      findLayer.disconnect();
      watch.observe(layer, { childList: true });
      look();
    });
    findLayer.observe(document, { childList: true, subtree: true });
  }`);
}

/** The texts of the toasts that have been on screen since the player's last press. */
export function recentToasts(page: Page): Promise<string> {
  return page.evaluate(() =>
    [...(window.toastsSincePress ?? []), ...document.querySelectorAll('[data-anchor="toast"]')]
      .map((toast) => toast.textContent?.replace(/\s+/g, ' '))
      .join('\n'),
  );
}
