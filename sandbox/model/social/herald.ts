import { ChatConstant, type HeroBean } from '@/protocol';
import type { Lord, Realm } from '../../core';

/** Below this quality a hero's coming is nobody else's business. */
const RENOWNED_QUALITY = 5;

const news = (msg: string) => ({ channel: ChatConstant.CHAT_SYSTEM, msg, scroll: true });

/** News for the whole realm: a line in the system channel, which also scrolls across every screen. */
export function proclaim(realm: Realm, msg: string): void {
  realm.broadcast('SystemMsgEvent', news(msg));
}

/** The same, for one lord's eyes. */
export function notify(lord: Lord, msg: string): void {
  lord.push('SystemMsgEvent', news(msg));
}

/** Tells the realm that a hero has entered a lord's service, if he is one of the greatest. */
export function proclaimHero(lord: Lord, { name, namedId, quality }: HeroBean): void {
  if (namedId === 0 || quality < RENOWNED_QUALITY) return;
  proclaim(lord.realm, `名将${name}投入${lord.name}麾下，天下为之侧目！`);
}
