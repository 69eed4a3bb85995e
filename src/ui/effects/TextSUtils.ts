import { Markup, type RichContent, type RichNode } from '@/rules/text';

/** The nodes as they stand after each further character, picture or line break. */
function framesOf(nodes: readonly RichNode[]): RichNode[][] {
  return nodes.flatMap((node, index) => stepsOf(node).map((step) => [...nodes.slice(0, index), step]));
}

function stepsOf(node: RichNode): RichNode[] {
  if ('children' in node) return framesOf(node.children).map((children) => ({ ...node, children }));
  if (node.kind !== 'text') return [node];
  const characters = [...node.text];
  return characters.map((_, index) => ({ kind: 'text', text: characters.slice(0, index + 1).join('') }));
}

export const TextSUtils = {
  /** The frames of a typewriter: each keeps its styles, and the last is the whole text. */
  richText(text: RichContent = ''): RichNode[][] {
    return framesOf(Markup.of(text).nodes);
  },
};
