import type { TargetedEvent } from 'preact';
import { AssetConst } from '@/platform/AssetConst';
import { assets } from '@/platform/assets';
import { type BoxProps, box, classes, px } from './box';
import css from './pictures.module.css';
import { type Tone, toneColor } from './tones';

export interface PictureProps extends BoxProps {
  /** A URL, as `AssetConst` and `assets.url` give it. If it can't be fetched, another picture takes its place. */
  src?: string;
  /** An asset path, looked up in the index. */
  path?: string;
  /** Width and height at once. */
  size?: number;
  /** Read aloud; a picture without one is decoration. */
  alt?: string;
  fit?: 'contain' | 'cover' | 'fill';
  /** The radius of its corners; `true` makes it a disc. */
  round?: boolean | number;
  grey?: boolean;
  /** Covers the nearest positioned element, as the scenery of what stands there. */
  backdrop?: boolean;
}

function replace({ currentTarget: picture }: TargetedEvent<HTMLImageElement>) {
  const url = AssetConst.instead(picture.src);
  if (url !== picture.src) picture.src = url;
}

/** A picture. Without a source it is an empty box of the same size. */
export function Picture(props: PictureProps) {
  const { path, size, round, fit, width = size, height = size } = props;
  const src = props.src ?? (path === undefined ? undefined : assets.url(path));
  const look = classes(css.picture, props.grey && css.grey, props.backdrop && css.backdrop);
  const attributes = box({ ...props, width, height }, look, {
    objectFit: fit,
    borderRadius: round === true ? '50%' : px(round || undefined),
  });
  if (!src) return <span {...attributes} />;
  const onError = props.src ? replace : undefined;
  return <img {...attributes} src={src} alt={props.alt ?? ''} draggable={false} onError={onError} />;
}

interface GlyphProps extends BoxProps {
  /** A name from the table in `content/icons/glyphs.maker.ts`. */
  icon: string;
  /** A little larger than the surrounding text when absent. */
  size?: number;
  tone?: Tone;
  color?: string;
}

/** A one-colour icon, in the colour of the surrounding text unless given another. */
export function Glyph(props: GlyphProps) {
  const url = assets.url(`glyph/${props.icon}`);
  const style = {
    width: px(props.size),
    height: px(props.size),
    color: props.color ?? toneColor(props.tone),
    '--glyph': url && `url("${url}")`,
  };
  return <span {...box(props, css.glyph, style)} aria-hidden="true" />;
}

const MARKS = {
  close: 'M6 6 18 18M18 6 6 18',
  plus: 'M12 5V19M5 12H19',
  minus: 'M5 12H19',
  left: 'M15 5 8 12 15 19',
  right: 'M9 5 16 12 9 19',
  up: 'M5 15 12 8 19 15',
  down: 'M5 9 12 16 19 9',
  check: 'M4 13 10 19 21 5',
  help: 'M8 8.5C8 3 16.5 3.5 16.5 8.5 16.5 12 12 11.5 12 15.5M12 20V20.1',
};

type MarkName = keyof typeof MARKS;

export function isMark(icon: string): icon is MarkName {
  return Object.hasOwn(MARKS, icon);
}

/** A sign of a few strokes, drawn inline so that it is there before any asset has loaded. */
export function Mark({ icon }: { icon: MarkName }) {
  return (
    <svg class={css.mark} viewBox="0 0 24 24" aria-hidden="true">
      <path d={MARKS[icon]} />
    </svg>
  );
}
