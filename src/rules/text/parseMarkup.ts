/**
 * Parses tagged text into a tree of nodes, and escapes plain text so that it parses to itself. The
 * source is cut into tags and the text between them; a known tag becomes its own node, anything
 * else a text node. A stack of open nodes decides where each new node goes: into the children of
 * the innermost open one, or the root when none is open.
 */
export type RichStyle =
  | { readonly kind: 'color'; readonly color: string }
  | { readonly kind: 'size'; readonly size: number }
  | { readonly kind: 'outline'; readonly color: string; readonly width: number }
  | { readonly kind: 'b' | 'i' | 'u' };

export type RichNode =
  | { readonly kind: 'text'; readonly text: string }
  | { readonly kind: 'br' }
  | { readonly kind: 'img'; readonly src: string }
  | (RichStyle & { readonly children: RichNode[] });

/**
 * The capture group makes split keep the tags: a<b>c gives a, <b> and c.
 */
const TAG = /(<[^<>]*>)/;
const CLOSING = /^<\/\s*(color|c|size|outline|b|i|u)\s*>$/i;
const HEX = '#?([0-9a-f]{8}|[0-9a-f]{6}|[0-9a-f]{3})';
const MAX_SIZE = 120;
const MAX_OUTLINE = 8;

/** The closed set of tags. Anything else in angle brackets is text. */
const TAGS: readonly (readonly [RegExp, (...groups: (string | undefined)[]) => RichNode])[] = [
  [/^<br\s*\/?>$/i, () => ({ kind: 'br' })],
  [/^<img\s+src=['"]([\w/.-]+)['"]\s*\/?>$/i, (src = '') => ({ kind: 'img', src })],
  [new RegExp(`^<color\\s*=\\s*${HEX}\\s*>$`, 'i'), (hex) => ({ kind: 'color', color: `#${hex}`, children: [] })],
  [/^<size\s*=\s*(\d+)\s*>$/i, (size) => ({ kind: 'size', size: Math.min(Number(size), MAX_SIZE), children: [] })],
  [
    new RegExp(`^<outline(?:\\s+color\\s*=\\s*${HEX})?(?:\\s*width\\s*=\\s*(\\d+))?\\s*>$`, 'i'),
    (hex = '000000', width = '1') => ({
      kind: 'outline',
      color: `#${hex}`,
      width: Math.min(Number(width), MAX_OUTLINE),
      children: [],
    }),
  ],
  [/^<b>$/i, () => ({ kind: 'b', children: [] })],
  [/^<i>$/i, () => ({ kind: 'i', children: [] })],
  [/^<u>$/i, () => ({ kind: 'u', children: [] })],
];

const ENTITIES: Readonly<Record<string, string>> = { '&lt;': '<', '&gt;': '>', '&amp;': '&', '&nbsp;': '\u00a0' };

/** Makes a text inert: parsing the result gives back exactly that text. */
export function escapeMarkup(text: string): string {
  // The ampersand goes first; done last, it would also escape those that the other two steps have
  // just written.
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

function readTag(token: string): RichNode | undefined {
  for (const [pattern, build] of TAGS) {
    const match = pattern.exec(token);
    if (match) return build(...match.slice(1));
  }
  return undefined;
}

function readText(token: string): RichNode {
  // A single pass, so decoded text is not decoded again: &amp;lt; gives &lt; and not <. Unknown
  // entities stay as typed.
  return { kind: 'text', text: token.replace(/&\w+;/g, (entity) => ENTITIES[entity] ?? entity) };
}

/** Never fails: a stray closing tag is dropped, and a tag left open runs to the end. */
export function parseMarkup(source: string): RichNode[] {
  const root: RichNode[] = [];
  const open: Extract<RichNode, { children: RichNode[] }>[] = [];
  for (const token of source.split(TAG)) {
    if (token === '') continue;
    const closed = CLOSING.exec(token)?.[1]?.toLowerCase();
    if (closed) {
      // c is a short closing form for color; no opening tag has that name.
      const depth = open.findLastIndex(({ kind }) => kind === (closed === 'c' ? 'color' : closed));
      // Cutting the stack here also closes whatever was opened inside: with color, b and i open,
      // closing b leaves only color.
      if (depth >= 0) open.length = depth;
      continue;
    }
    const node = readTag(token) ?? readText(token);
    (open.at(-1)?.children ?? root).push(node);
    // The node is already in its parent's children, so what is added to it later shows up in the
    // tree.
    if ('children' in node) open.push(node);
  }
  return root;
}
