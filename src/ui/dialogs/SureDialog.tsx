/*
 * Shows a text with one confirm button and tells its caller when it closes.
 */
import type { RichContent } from '@/rules/text';
import { Screen } from '../stack/Screen';
import { Prompt } from './Prompt';

export class SureDialog extends Screen {
  readonly layer = 'dialog';

  constructor(
    private readonly text: RichContent,
    private readonly closed?: () => void,
  ) {
    super('SureDialog');
  }

  /**
   * The callback hangs on onClose rather than on the button, and runs before the screen closes.
   */
  override onClose(): void {
    this.closed?.();
    super.onClose();
  }

  override render() {
    return <Prompt text={this.text} onConfirm={() => this.onClose()} />;
  }
}
