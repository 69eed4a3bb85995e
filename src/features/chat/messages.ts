/*
 * Turns a chat entry into the content of a bubble, by one function for the shared channels and one
 * for private conversations. Both trim and clip the message first. Only another player's words in
 * a shared channel go on through TextUtils.Seteif and become markup; the other texts stay plain
 * strings.
 */
import type { ChatEntry } from '@/game/chat/ChatLog';
import { ChatConstant } from '@/protocol';
import { colored, type Markup, markup, momentText, type RichContent, TextUtils } from '@/rules/text';

export const MESSAGE_LENGTH = 60;

const NAME_COLOR = '#f8e7b4';
const WORLD_LABEL = colored('#7ddc6a', '【世界】');
const CHANNEL_LABELS = new Map<number, Markup>([
  [ChatConstant.CHAT_NATION, colored('#7cc0ff', '【国家】')],
  [ChatConstant.CHAT_LEGION, colored('#7cc0ff', '【军团】')],
]);

/** What a bubble shows. */
export interface Speech {
  readonly header: RichContent;
  readonly text: RichContent;
  readonly own?: boolean;
  readonly system?: boolean;
  readonly iconId?: number;
  readonly time?: string;
}

/**
 * Spreading splits by code points, so a cut at the limit cannot halve a surrogate pair.
 */
const clipped = (msg = '') => [...msg.trim()].slice(0, MESSAGE_LENGTH).join('');

export function channelSpeech({ channel, msg, selfWords, nationFlag, fromPlayer, icon: iconId }: ChatEntry): Speech {
  const text = clipped(msg);
  if (channel === ChatConstant.CHAT_SYSTEM) return { header: '【系统】', text, system: true };
  // A channel without an entry of its own gets the world label.
  const label = CHANNEL_LABELS.get(channel) ?? WORLD_LABEL;
  if (selfWords) return { header: markup`我${label}`, text, own: true, iconId };
  // Without a nationFlag its brackets are left out too.
  const header = markup`${label}${nationFlag && `【${nationFlag}】`}${colored(NAME_COLOR, fromPlayer)}`;
  return { header, text: TextUtils.Seteif(text), iconId };
}

export function privateSpeech({
  msg,
  selfWords,
  nationFlag = '',
  fromPlayer = '',
  icon,
  currentTime = 0,
}: ChatEntry): Speech {
  return {
    header: selfWords ? '我' : `【${nationFlag}】${fromPlayer}`,
    text: clipped(msg),
    own: selfWords,
    iconId: icon,
    time: momentText(currentTime),
  };
}
