/*
 * Shows a text without buttons: Prompt gets no onConfirm and so draws none, which leaves dismissal
 * as its way to close.
 */
import type { RichContent } from '@/rules/text';
import { Screen } from '../stack/Screen';
import { Prompt, type TextAlign } from './Prompt';

export class InfoDialog extends Screen {
  readonly layer = 'dialog';

  constructor(
    private readonly text: RichContent,
    private readonly align: TextAlign,
  ) {
    super('InfoDialog');
  }

  override render() {
    return <Prompt text={this.text} align={this.align} onDismiss={() => this.onClose()} />;
  }
}
