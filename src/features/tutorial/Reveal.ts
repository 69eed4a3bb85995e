import { signal } from '@preact/signals';
import type { Cancel, Scope } from '@/platform/Scope';
import { Markup, type RichContent, type RichNode } from '@/rules/text';

const CHARACTER_MS = 100;
/** After a tap has completed the text, so that a double tap does not throw it away unread. */
const PAUSE_MS = 500;

function charactersOf(nodes: readonly RichNode[]): string[] {
  return nodes.flatMap((node) => {
    if ('children' in node) return charactersOf(node.children);
    return node.kind === 'text' ? [...node.text] : [];
  });
}

/** All but the first `count` characters turn transparent: they keep their room, so that no line shifts. */
function concealAfter(nodes: readonly RichNode[], count: number): RichNode[] {
  let left = count;
  const conceal = (node: RichNode): RichNode[] => {
    if ('children' in node) return [{ ...node, children: node.children.flatMap(conceal) }];
    if (node.kind !== 'text') return [node];
    const characters = [...node.text];
    const shown = characters.splice(0, left);
    left -= shown.length;
    return [
      { kind: 'text', text: shown.join('') },
      { kind: 'color', color: 'transparent', children: [{ kind: 'text', text: characters.join('') }] },
    ];
  };
  return nodes.flatMap(conceal);
}

/** A text that appears character by character. One tap completes it, and the next one closes it. */
export class Reveal {
  private readonly whole: readonly RichNode[];
  private readonly characters: readonly string[];
  private readonly count = signal(1);
  private readonly paused = signal(false);
  private readonly stop: Cancel;

  constructor(
    text: RichContent,
    private readonly scope: Scope,
    private readonly closed: () => void,
  ) {
    this.whole = Markup.of(text).nodes;
    this.characters = charactersOf(this.whole);
    this.stop = scope.every(CHARACTER_MS, () => this.addCharacter());
  }

  get nodes(): readonly RichNode[] {
    return this.complete ? this.whole : concealAfter(this.whole, this.count.value);
  }

  /** The next tap closes the text. */
  get closable(): boolean {
    return this.complete && !this.paused.value;
  }

  tap() {
    if (this.scope.disposed) return;
    if (this.closable) this.closed();
    else if (!this.complete) this.hurry();
  }

  private get complete(): boolean {
    return this.count.value >= this.characters.length;
  }

  private hurry() {
    this.stop();
    this.paused.value = true;
    this.count.value = this.characters.length;
    this.scope.after(PAUSE_MS, () => {
      this.paused.value = false;
    });
  }

  private addCharacter() {
    let count = this.count.value + 1;
    while (this.characters[count - 1]?.trim() === '') count++;
    this.count.value = count;
    if (this.complete) this.stop();
  }
}
