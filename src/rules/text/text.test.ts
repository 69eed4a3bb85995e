/*
 * Tests the text helpers through the public index: table parsing, template filling, markup, word
 * checks and number or time formats. The language tables come from memory and are loaded once
 * before all tests, because texts and the blocked word check read the shared Lang instance.
 */
import fc from 'fast-check';
import { beforeAll, describe, expect, it, vi } from 'vitest';
import {
  colored,
  fillMarkup,
  Lang,
  Markup,
  markup,
  momentText,
  parseTable,
  StringUtil,
  TextUtils,
  texts,
} from './index';

beforeAll(() =>
  Lang.instance.init({
    text: async () => '',
    json: async () => undefined,
    // The word list ends in a separator and a line break, so it also tests the trimming and the
    // dropping of empty words; an empty word would match every text.
    readFolder: async () =>
      new Map([
        ['demo', 'won=[颜色开始${color}结束]${name}[颜色]夺得${city}\r\nplain=${a}${b}'],
        ['Block_word_stock', 'all=|坏话，a=b，\r\n'],
      ]),
  }),
);

describe('tables', () => {
  it('splits at the first two separators, trims nothing, and lets a later line win', () => {
    expect(Object.fromEntries(parseTable('a=b=c\nempty=\nbare\n\nk=1\nk=2\r\n s = t'))).toEqual({
      a: 'b',
      empty: '',
      bare: undefined,
      k: '2\r',
      ' s ': ' t',
    });
  });

  it('fills in one pass, whatever the values look like', () => {
    // A replacement string would expand $&, and a second pass would fill the ${b} that came in
    // with the value.
    expect(texts('demo')('plain', { a: '$&${b}', b: 2 })).toBe('$&${b}2');
  });

  it('reports a missing key unless it may be absent', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(texts('demo').maybe('nothing')).toBeUndefined();
    // Must come before the plain call below, which is the one that logs.
    expect(error).not.toHaveBeenCalled();
    expect(texts('demo')('nothing')).toBe('');
    expect(error).toHaveBeenCalledOnce();
    error.mockRestore();
  });
});

describe('markup', () => {
  it('interprets the template and keeps the values literal', () => {
    // Holds a tag, a bracket mark, a placeholder and an entity, which must all come back as one
    // literal text node. The city is already Markup, so its colour stays.
    const name = '<b>[粗体开始]${city}&lt;';
    expect(texts('demo').rich('won', { color: '6a97d0', name, city: colored('#f00', '洛阳') }).nodes).toEqual([
      { kind: 'color', color: '#6a97d0', children: [{ kind: 'text', text: name }] },
      { kind: 'text', text: '夺得' },
      { kind: 'color', color: '#f00', children: [{ kind: 'text', text: '洛阳' }] },
    ]);
  });

  it('gives back any string as typed', () => {
    // Pieces that mean something to the escaping, the tags or the templates, so that random
    // strings often form awkward joins such as & before amp;.
    const pieces = fc.constantFrom('<', '>', '&', 'amp;', '<br/>', '</b>', '结束]', '${x}', '$&', '甲');
    fc.assert(
      fc.property(fc.string({ unit: pieces }), (typed) => {
        expect(String(markup`<b>${typed}</b>`)).toBe(typed);
        expect(String(fillMarkup('[粗体开始]${x}[粗体]', { x: typed }))).toBe(typed);
      }),
    );
  });

  it('drops stray closing tags and shows unknown tags as text', () => {
    // The first mark closes a colour that was never opened. The image has no quotes round its
    // source, so it matches no tag pattern and stays text inside the open outline.
    const text = TextUtils.interpret('[颜色]甲[下一行][描边颜色#000000 描边宽度2结束]<img src=x onerror=y>');
    expect(String(text)).toBe('甲\n<img src=x onerror=y>');
    expect(text.nodes.at(-1)).toMatchObject({ kind: 'outline', color: '#000000', width: 2 });
  });

  it('turns only emotes into pictures', () => {
    // The longer code must win: if /:: were replaced first, a stray bracket would remain after the
    // wrong picture.
    expect(TextUtils.Seteif('<b>/::)/::').nodes).toEqual([
      ...Markup.of('<b>').nodes,
      { kind: 'img', src: 'emoji1' },
      { kind: 'img', src: 'emoji3' },
    ]);
  });
});

it('finds blocked words and special signs', () => {
  expect(['说坏话', 'a=b', '好话', ''].map(TextUtils.Block_word_stock)).toEqual([true, true, false, false]);
  // The third name shows that a space, an underscore, a straight double quote and a backslash are
  // allowed.
  expect(['a-b', '甲、乙', 'a_b "\\', '刘备'].map(TextUtils.filterSpecialSign)).toEqual([true, true, false, false]);
});

// Most values sit at or next to a unit's limit. 123956 holds 123 whole thousands and so shows
// 12.3, where rounding would give 12.4.
it.each([
  ['getTime', 3725.9, '01:02:05'],
  ['getTime', 360_000, '100:00:00'],
  ['getTime', -5, '00:00:00'],
  ['getTime', Number.NaN, '00:00:00'],
  ['getShortTime', 59, '00:59'],
  ['getShortTime', 3600, '01:00:00'],
  ['getTimeString', 86_399, '23小时'],
  ['getTimeString', 0, '0秒'],
  ['getNum', 99_999.9, '99999'],
  ['getNum', 100_000, '10万'],
  ['getNum', 123_956, '12.3万'],
  ['getNum', 129_999_999, '1.2亿'],
] as const)('%s(%d) is %s', (format, value, expected) => {
  expect(StringUtil[format](value)).toBe(expected);
});

it('writes a moment, and nothing for one that was never set or that no calendar has', () => {
  // The first time is built from local parts, so the result is the same in every time zone. The
  // last two lie beyond what a Date can hold.
  const times = [new Date(2024, 2, 7, 9, 5).getTime(), 0, 2 ** 63, -(2 ** 63)];
  expect(times.map((time) => momentText(time))).toEqual(['2024-3-7  9:05', '', '', '']);
});
