/*
 * Turns parsed markup nodes into Preact elements. `renderNodes` recurses through the styled nodes,
 * giving each a span with a class and inline style, while text, line breaks and pictures end the
 * recursion. `RichText` wraps the result in a `Label`.
 */
import type { ComponentChildren, CSSProperties } from 'preact';
import { assets } from '@/platform/assets';
import type { RichContent, RichNode, RichStyle } from '@/rules/text';
import edged from './edged.module.css';
import { Picture } from './pictures';
import { Label, type TextStyleProps } from './text';
import css from './text.module.css';

const MIN_FONT_SIZE = 24;

/**
 * These two kinds set only custom properties in `styleOf`, which draw nothing until a CSS rule
 * reads them. The other kinds get no class.
 */
const CLASSES: { [Kind in RichStyle['kind']]?: string } = { color: css.tinted, outline: edged.edged };

function styleOf(style: RichStyle): CSSProperties {
  switch (style.kind) {
    case 'color':
      return { '--tint': style.color };
    case 'size':
      // A size of 18 is raised to 24px, while 30 stays 30px.
      return { fontSize: `${Math.max(style.size, MIN_FONT_SIZE)}px` };
    case 'outline':
      return { '--edge': style.color, '--edge-width': `${style.width}px` };
    case 'b':
      return { fontWeight: 700 };
    case 'i':
      return { fontStyle: 'italic' };
    case 'u':
      return { textDecoration: 'underline' };
  }
}

/**
 * Keys are positions, so when a longer version of the same nodes is passed, elements already drawn
 * are kept.
 */
export function renderNodes(nodes: readonly RichNode[]): ComponentChildren {
  return nodes.map((node, index) => {
    if (node.kind === 'text') return node.text;
    if (node.kind === 'br') return <br key={index} />;
    if (node.kind === 'img') {
      const src = assets.url(`emote/${node.src}`);
      // A falsy URL leaves the picture out, and the text around it still renders.
      return src && <Picture key={index} src={src} alt="表情" width="1.8em" height="1.8em" />;
    }
    return (
      <span key={index} class={CLASSES[node.kind]} style={styleOf(node)}>
        {renderNodes(node.children)}
      </span>
    );
  });
}

/** Markup as elements; a plain string is shown as it stands. */
export function RichText({ text, ...style }: TextStyleProps & { text: RichContent | undefined }) {
  return <Label {...style}>{typeof text === 'object' ? renderNodes(text.nodes) : text}</Label>;
}
