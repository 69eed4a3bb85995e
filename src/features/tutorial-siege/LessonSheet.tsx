/*
 * Draws a lesson's picture and words on a sheet of paper, with a hint to tap on. It handles no tap
 * itself: the director points the guide at the "guide" anchor, and that pointer's tap advances.
 */
import { Label, Paper, Picture, RichText } from '@/ui';
import type { Lesson } from './Director';
import css from './tutorial-siege.module.css';

/** One of the adviser's drawings, with her words beneath it. */
export function LessonSheet({ picture, text }: Lesson) {
  return (
    <div class={css.lesson} data-anchor="guide">
      <Paper width={1240} padding={36} align="center">
        <Picture path={`guide/lesson${picture}`} width={1160} height={580} class={css.drawing} />
        <RichText name="txt_content" size="large" align="center" text={text ?? ''} />
        <Label size="small" tone="dim">
          点击任意处继续
        </Label>
      </Paper>
    </div>
  );
}
