import { host } from '@/platform/host';

function handleError(...parts: unknown[]): void {
  console.error('错误：', ...parts);
}

/** Writes every uncaught error to the console, then passes it to the handler that was there before. */
export function installErrorHook(): void {
  const earlier = window.onerror;
  window.onerror = (...parts) => {
    console.error(host.isPhoneRuntime ? '游戏报错,原生系统:' : '游戏报错,浏览器');
    handleError(...parts);
    return earlier?.apply(window, parts);
  };
}
