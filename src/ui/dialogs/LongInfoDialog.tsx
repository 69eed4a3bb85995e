/*
 * Shows a left-aligned text in a Prompt that gets a confirm handler but no dismiss handler.
 */
import { Screen } from '../stack/Screen';
import { Prompt } from './Prompt';

/** A long plain text with one button. */
export class LongInfoDialog extends Screen {
  readonly layer = 'dialog';

  constructor(private readonly text: string) {
    super('LongInfoDialog');
  }

  override render() {
    return <Prompt text={this.text} align="left" onConfirm={() => this.onClose()} />;
  }
}
