import { signal } from '@preact/signals';
import { ChatManager } from '@/game/chat/ChatManager';
import {
  ChatConstant,
  type FriendRelationBean,
  type FriendRelationResponse,
  PlayerConstants,
  present,
} from '@/protocol';
import { type Contact, recentContacts } from './contacts';

const { RELATION_FRIENDS, RELATION_BLACKLIST } = PlayerConstants;

/** The three lists of the relations screen. */
export class ContactBook {
  /** Absent until it is known, as is the blacklist. */
  readonly friendBeans = signal<readonly FriendRelationBean[] | undefined>(undefined);
  private readonly blackBeans = signal<readonly FriendRelationBean[] | undefined>(undefined);
  private readonly latelyBeans = signal<readonly Contact[]>([]);

  /** `kind` is a relation of `PlayerConstants`. */
  list(kind: number): readonly Contact[] | undefined {
    if (kind === RELATION_FRIENDS) return this.friendBeans.value;
    return kind === RELATION_BLACKLIST ? this.blackBeans.value : this.latelyBeans.value;
  }

  isFriend(playerId: number): boolean {
    return this.friendBeans.value?.some((friend) => friend.playerId === playerId) ?? false;
  }

  take({ relationType, beans }: FriendRelationResponse) {
    if (relationType === RELATION_BLACKLIST) this.blackBeans.value = present(beans);
    const friends = relationType === RELATION_FRIENDS ? present(beans) : this.friendBeans.value;
    const blocked = new Set(this.blackBeans.value?.map(({ playerId }) => playerId));
    this.friendBeans.value = friends?.filter(({ playerId }) => !blocked.has(playerId));
  }

  rebuildRecent(chosen: Contact | undefined) {
    this.latelyBeans.value = recentContacts(ChatManager.instance.getMsg(ChatConstant.CHAT_PRIVATE), chosen);
  }

  /** A newcomer joins at the end, so that no row moves under the player's finger. */
  noteRecent(contact: Contact) {
    const known = this.latelyBeans.value;
    if (contact.playerName && !known.some(({ playerName }) => playerName === contact.playerName))
      this.latelyBeans.value = [...known, contact];
  }
}
