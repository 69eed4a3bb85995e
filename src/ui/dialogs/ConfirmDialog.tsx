/*
 * Asks a question with two buttons, runs the callback of the chosen one, then closes.
 */
import type { RichContent } from '@/rules/text';
import { Screen } from '../stack/Screen';
import { Prompt } from './Prompt';

export class ConfirmDialog extends Screen {
  readonly layer = 'dialog';

  constructor(
    private readonly text: RichContent,
    private readonly confirmed?: () => void,
    private readonly cancelled?: () => void,
  ) {
    super('ConfirmDialog');
  }

  /**
   * A dismissal closes the dialog without running either callback.
   */
  override render() {
    return (
      <Prompt
        text={this.text}
        onConfirm={() => this.answer(this.confirmed)}
        onCancel={() => this.answer(this.cancelled)}
        onDismiss={() => this.onClose()}
      />
    );
  }

  private answer(callback: (() => void) | undefined): void {
    // The callback runs before the close, so if it throws, the dialog stays open.
    callback?.();
    this.onClose();
  }
}
