import type { RichContent } from '@/rules/text';
import { Button, Plate, RichText, Window } from '../kit';
import css from './Prompt.module.css';

export type TextAlign = 'left' | 'center' | 'right';

interface PromptProps {
  text: RichContent;
  align?: TextAlign;
  onConfirm?: () => void;
  onCancel?: () => void;
  /** Without it only the buttons end the prompt. */
  onDismiss?: () => void;
}

/** The face of all the standard dialogs. */
export function Prompt({ text, align = 'center', onConfirm, onCancel, onDismiss }: PromptProps) {
  const buttons = onConfirm && (
    <>
      {onCancel && (
        <Button name="btn_click" kind="lacquer" onClick={onCancel}>
          取 消
        </Button>
      )}
      <Button name="btn_sure" onClick={onConfirm}>
        确 定
      </Button>
    </>
  );
  return (
    <Window title="提 示" size="small" onClose={onDismiss} closeOnPanel footer={buttons}>
      <Plate padding={12}>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a long text scrolls, also by keyboard */}
        <div class={css.message} style={{ textAlign: align }} data-anchor="txt" tabIndex={0}>
          <RichText text={text} />
        </div>
      </Plate>
    </Window>
  );
}
