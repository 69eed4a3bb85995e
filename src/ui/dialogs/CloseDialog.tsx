/*
 * Puts a Prompt on the 'prompt' layer, where either answer ends the screen.
 */
import type { RichContent } from '@/rules/text';
import { Screen } from '../stack/Screen';
import { Prompt } from './Prompt';

/** The connection prompt. Only its buttons close it. */
export class CloseDialog extends Screen {
  readonly layer = 'prompt';

  constructor(
    private readonly text: RichContent,
    private readonly confirmed?: () => void,
    private readonly cancelled?: () => void,
  ) {
    super('CloseDialog');
  }

  override render() {
    // Both handlers exist even without callbacks, so the cancel button is drawn in any case. The
    // screen is destroyed before the callback runs.
    const answer = (callback: (() => void) | undefined) => () => {
      this.destroy();
      callback?.();
    };
    return <Prompt text={this.text} onConfirm={answer(this.confirmed)} onCancel={answer(this.cancelled)} />;
  }
}
