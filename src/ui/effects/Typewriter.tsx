/*
 * Works out every stage of a rich text up front and steps through the stages on a timer. A layout
 * effect moves an index up from -1, and rendering only looks up the nodes at that index.
 */
import { useLayoutEffect, useMemo, useState } from 'preact/hooks';
import { Scope } from '@/platform/Scope';
import { Markup, type RichContent } from '@/rules/text';
import { renderNodes } from '../kit/RichText';
import { Label, type TextStyleProps } from '../kit/text';
import { TextSUtils } from './TextSUtils';

const START_DELAY_MS = 1000;
const FRAME_MS = 50;

interface TypewriterProps extends TextStyleProps {
  text: RichContent;
  /** Milliseconds before the first character. */
  delay?: number;
}

/** Rich text that appears character by character, starting over when the text changes. */
export function Typewriter({ text, delay = START_DELAY_MS, ...style }: TypewriterProps) {
  const { source } = Markup.of(text);
  // Keyed on the source string, so a parent that passes a new but equal text object on each render
  // does not restart the typing.
  const frames = useMemo(() => TextSUtils.richText(Markup.fromSource(source)), [source]);
  const [shown, setShown] = useState(-1);

  useLayoutEffect(() => {
    const scope = new Scope();
    const show = (frame: number) => {
      setShown(frame);
      // Frame -1 shows nothing and waits `delay`. With 3 frames, `show(2)` sets no further timer.
      if (frame + 1 < frames.length) scope.after(frame < 0 ? delay : FRAME_MS, () => show(frame + 1));
    };
    show(-1);
    return () => scope.dispose();
  }, [frames, delay]);

  return <Label {...style}>{renderNodes(frames[shown] ?? [])}</Label>;
}
