/*
 * Reads the packed text of a battle mail into a summary told from the owner's side, and picks the
 * sender line of a mail. The content is a list split by "#": the last piece is the summary, the
 * pieces before it are heroes. battleOf takes the list apart and passes the hero pieces to
 * heroEntry. Nothing is stored, so the same mail gives the same answer.
 */
import { type MailBean, MailConstants } from '@/protocol';
import { texts } from '@/rules/text';

const t = texts('ui_mail');

const SENDER_UNNAMED_SYSTEM = 0;

export interface HeroEntry {
  readonly name: string;
  readonly gainedExp: number;
  readonly exp: number;
  readonly neededExp: number;
  readonly level: number;
  readonly iconId: number;
}

/** A battle as the mail's owner saw it. */
export interface BattleSummary {
  readonly kind: 'harry' | 'attack' | 'defend';
  readonly won: boolean;
  readonly ownTroops: string;
  readonly enemyTroops: string;
  readonly enemyName: string;
  readonly heroes: readonly HeroEntry[];
}

/** Unread "$" attackers "/" defenders "$" whether the owner attacked "$" result "@" enemy, and perhaps more. */
const SUMMARY = /^[^$]*\$([^$/]*)\/([^$/]*)[^$]*\$([^$]*)\$([^$@]*)@([^$]*)/;
/**
 * The name is matched lazily up to the first dash that five numbers follow, so it may hold dashes
 * itself: "A-B-1-2-3-4-5" gives "A-B" and 1 to 5.
 */
const HERO = /^(.*?)-(\d+)-(\d+)-(\d+)-(\d+)-(\d+)/;

/**
 * Returns a list of one or none, so that flatMap drops a piece that does not match.
 */
function heroEntry(text: string): HeroEntry[] {
  const [, name, ...figures] = HERO.exec(text) ?? [];
  const [gainedExp = 0, exp = 0, neededExp = 0, level = 0, iconId = 0] = figures.map(Number);
  return name === undefined ? [] : [{ name, gainedExp, exp, neededExp, level, iconId }];
}

/** Nothing for a letter, nor for a battle mail whose summary cannot be read: both show as letters. */
export function battleOf({ mailType, title = '', content = '' }: MailBean): BattleSummary | undefined {
  const entries = content.split('#');
  // pop also takes the summary off the list, which leaves just the heroes for flatMap below.
  const summary = SUMMARY.exec(entries.pop() ?? '');
  if (mailType !== MailConstants.TYPE_BATTLE || !summary) return undefined;
  const [, attackers = '', defenders = '', attacked, result, enemyName = ''] = summary;
  const shared = { enemyName, heroes: entries.flatMap(heroEntry) };
  // The result is told from the attacker's side: "0" is his defeat and "1" the defender's.
  // "$300/200$false$1@X" thus gives a lost defence with 200 own troops against 300.
  if (attacked !== 'true')
    return { ...shared, kind: 'defend', won: result !== '1', ownTroops: defenders, enemyTroops: attackers };
  const kind = title.includes('掠夺') ? 'harry' : 'attack';
  return { ...shared, kind, won: result !== '0', ownTroops: attackers, enemyTroops: defenders };
}

export function senderOf({ senderType, playerName = '', mailType }: MailBean): string {
  if (senderType === MailConstants.SENDER_TYPE_PLAYER) return playerName;
  // A battle mail from sender type 0 is still signed as system mail.
  const isReport = senderType !== SENDER_UNNAMED_SYSTEM && mailType === MailConstants.TYPE_BATTLE;
  return t(isReport ? 'mail_main.战报' : 'mail_main.系统');
}
