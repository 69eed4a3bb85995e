import { escapeMarkup, parseMarkup, type RichNode } from './parseMarkup';

/** What can be shown as rich text. A plain string is always literal. */
export type RichContent = string | Markup;

/** What can be put into a template. */
export type TextValue = RichContent | number | undefined;

/** Text with tags. It has its own type so that a name or a chat line can never be mistaken for it. */
export class Markup {
  private parsed: RichNode[] | undefined;

  private constructor(readonly source: string) {}

  /** For our own templates, and the few server texts that are meant to carry tags. */
  static fromSource(source: string): Markup {
    return new Markup(source);
  }

  static of(value: TextValue): Markup {
    return value instanceof Markup ? value : new Markup(escapeMarkup(String(value ?? '')));
  }

  static join(values: readonly TextValue[], separator: TextValue = ''): Markup {
    return new Markup(values.map((value) => Markup.of(value).source).join(Markup.of(separator).source));
  }

  get nodes(): readonly RichNode[] {
    this.parsed ??= parseMarkup(this.source);
    return this.parsed;
  }

  /** The visible text alone. */
  toString(): string {
    return visibleText(this.nodes);
  }
}

function visibleText(nodes: readonly RichNode[]): string {
  return nodes
    .map((node) => {
      if ('children' in node) return visibleText(node.children);
      if (node.kind === 'text') return node.text;
      return node.kind === 'br' ? '\n' : '';
    })
    .join('');
}

/** A template whose own text is markup and whose values are literal, unless they are `Markup` too. */
export function markup(parts: TemplateStringsArray, ...values: TextValue[]): Markup {
  return Markup.fromSource(String.raw({ raw: parts }, ...values.map((value) => Markup.of(value).source)));
}

export function colored(color: string, content: TextValue): Markup {
  return markup`<color=${color}>${content}</color>`;
}
