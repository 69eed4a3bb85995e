import { BLOCKED_WORDS_TABLE, Lang } from './Lang';
import { colored, Markup, type RichContent, type TextValue } from './Markup';

type Replacements = readonly (readonly [string, string])[];

const BRACKET_MARKS: Replacements = [
  ['结束]', '>'],
  ['[颜色开始', '<color='],
  ['[颜色]', '</color>'],
  ['[字符开始', '<size='],
  ['[字符]', '</size>'],
  ['[描边颜色', '<outline color='],
  ['描边宽度', 'width='],
  ['[描边]', '</outline>'],
  ['[粗体开始]', '<b>'],
  ['[粗体]', '</b>'],
  ['[斜体开始]', '<i>'],
  ['[斜体]', '</i>'],
  ['[下划线开始]', '<u>'],
  ['[下划线]', '</u>'],
  ['[下一行]', '<br/>'],
  ['[空格]', '&nbsp;'.repeat(4)],
];

// The longer codes come first, since they all begin with the last one.
const EMOTES: Replacements = [
  ['/::if', 'gif/duck1.gif'],
  ['/::)', "<img src='emoji1' />"],
  ['/::L', "<img src='emoji2' />"],
  ['/::', "<img src='emoji3' />"],
];

const SPECIAL_SIGNS = /[!#$%&'()*+,\-./:;<=>?@[\]^`{}|~！￥…（）—【】‘；：”“’。，、？]/;
export const GAIN_COLOR = '#18eb0e';
const LOSS_COLOR = '#eb0e0e';

let blockedWords: readonly string[] | undefined;

function replaceEach(text: string, replacements: Replacements): string {
  return replacements.reduce((result, [what, replacement]) => TextUtils.replaceAll(result, what, replacement), text);
}

export const TextUtils = {
  replace(text: string | undefined, what: string, replacement: string): string | undefined {
    return text?.replace(what, () => replacement);
  },

  replaceAll(text: string, what: string, replacement: string): string {
    return text.replaceAll(what, () => replacement);
  },

  /** Bracket markup to tags. Only for texts that are meant to carry markup: never a name or a chat line. */
  interpret(text: string): Markup {
    return Markup.fromSource(replaceEach(text, BRACKET_MARKS));
  },

  /** Emote codes to pictures; everything else in a plain string stays literal. */
  Seteif(text: RichContent): Markup {
    return Markup.fromSource(replaceEach(Markup.of(text).source, EMOTES));
  },

  /** Green for a rise, red for a fall. */
  reviseColor(before: number, after: number, text: TextValue, riseIsGood = true): Markup {
    if (after === before) return Markup.of(text);
    return colored(after > before && riseIsGood ? GAIN_COLOR : LOSS_COLOR, text);
  },

  setLength(text: string, length: number): string {
    return text.length > length ? `${text.slice(0, length - 1)}...` : text;
  },

  deleSpace(text: string): string {
    return text.replace(/\s/g, '');
  },

  /** Whether the text has a character that names may not have. */
  filterSpecialSign(text: string): boolean {
    return SPECIAL_SIGNS.test(text);
  },

  /** Whether the text has a blocked word. */
  Block_word_stock(text: string): boolean {
    blockedWords ??= Lang.instance.getData(BLOCKED_WORDS_TABLE)?.get('all')?.trimEnd().split('，').filter(Boolean);
    return blockedWords?.some((word) => text.includes(word)) ?? false;
  },

  Block(text: string): string {
    return '*'.repeat(text.length);
  },
};
