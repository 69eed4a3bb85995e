import type { ServerBean } from '@/protocol';
import { texts } from '@/rules/text';

const t = texts('ui_login');

const SERVERS_PER_PAGE = 20;

export interface ServerTab {
  label: string;
  servers: readonly ServerBean[];
}

/** The last server entered, then the whole list in pages; there is always at least one page. */
export function serverTabs(servers: readonly ServerBean[], lastServer: ServerBean | undefined): ServerTab[] {
  const pages = Array.from({ length: Math.max(1, Math.ceil(servers.length / SERVERS_PER_PAGE)) }, (_, page) => {
    const from = page * SERVERS_PER_PAGE;
    const to = from + SERVERS_PER_PAGE;
    return { label: `${from + 1}-${to}`, servers: servers.slice(from, to) };
  });
  return [{ label: t('最近登录'), servers: lastServer ? [lastServer] : [] }, ...pages];
}

export const serverTitle = (server: ServerBean) => `${server.id}${t('服')}${server.name ?? ''}`;
