import { playerState } from '@/game/state/playerState';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import type { ChatMsgEvent, SystemMsgEvent } from '@/protocol';
import { DAY_MS } from '@/rules/time';

/** A player's message or a system line; only the former has a sender and a time. */
export type ChatEntry = Pick<SystemMsgEvent, 'channel' | 'msg'> & Partial<ChatMsgEvent & SystemMsgEvent>;

const KEPT_MS = 7 * DAY_MS;

const isEntry = (saved: Partial<Record<keyof ChatEntry, unknown>> | null) =>
  typeof saved?.channel === 'number' && (saved.msg === undefined || typeof saved.msg === 'string');

function parse(json: string | undefined): ChatEntry[] {
  try {
    const saved: unknown = JSON.parse(json || '[]');
    return Array.isArray(saved) && saved.every(isEntry) ? saved : [];
  } catch {
    return [];
  }
}

/** One list of messages, oldest first. With a name it can be saved for the account. */
export class ChatLog {
  private readonly list = playerState<readonly ChatEntry[]>([]);

  constructor(
    private readonly capacity: number,
    private readonly savedAs?: string,
  ) {}

  get entries(): readonly ChatEntry[] {
    return this.list.value;
  }

  add(entry: ChatEntry) {
    this.list.value = [...this.entries, entry].slice(-this.capacity);
  }

  save() {
    if (this.savedAs) CustomLocalStorage.instance.SaveAccountData(this.savedAs, JSON.stringify(this.entries));
  }

  /** Drops what lies before the first message of the last week. A list that has no such message stays whole. */
  reload() {
    const saved = parse(this.savedAs && CustomLocalStorage.instance.GetAccountData(this.savedAs));
    const firstYoung = saved.findIndex(({ currentTime }) => currentTime && Date.now() - currentTime < KEPT_MS);
    this.list.value = saved.slice(Math.max(firstYoung, 0));
    if (firstYoung > 0) this.save();
  }
}
