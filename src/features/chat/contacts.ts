import type { ChatEntry } from '@/game/chat/ChatLog';
import { gameNet } from '@/net';
import { eventType, type FriendRelationBean } from '@/protocol';
import { openView, PanelConst, screens } from '@/ui';

export const FRIEND_TAB = 0;
export const STRANGER_TAB = 1;

/** Someone in a list of contacts. Only the server's lists tell a level. */
export type Contact = Partial<Pick<FriendRelationBean, 'playerName' | 'iconId' | 'playerLv'>>;

export interface RelationOpenArgs {
  /** The tab. */
  readonly index: number;
  /** A player to talk to, who heads the recent contacts. */
  readonly paramPlayer?: Contact;
}

declare module '@/net/events' {
  interface ClientEvents {
    RelationView_SetIndex: RelationOpenArgs;
  }
}

/** The other party of a private message. */
export function partnerOf(message: ChatEntry): Contact {
  return message.selfWords
    ? { playerName: message.toPlayer, iconId: message.toPlayerIcon }
    : { playerName: message.fromPlayer, iconId: message.icon };
}

/** Every partner once, the latest first, after the `chosen` one. */
export function recentContacts(messages: readonly ChatEntry[], chosen?: Contact): Contact[] {
  const byName = new Map<string, Contact>();
  for (const { playerName, iconId } of [chosen ?? {}, ...messages.map(partnerOf).reverse()]) {
    if (playerName && !byName.has(playerName)) byName.set(playerName, { playerName, iconId });
  }
  return [...byName.values()];
}

export function startPrivateChat(paramPlayer: Contact): void {
  const args = { index: STRANGER_TAB, paramPlayer };
  if (screens.isOpen(PanelConst.RelationView)) gameNet.emit(eventType.RelationView_SetIndex, args);
  else openView(PanelConst.RelationView, args);
}
