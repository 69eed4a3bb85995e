import { gameNet, type Question, type ReplyName } from '@/net';
import { OK_DEFAULT } from '@/protocol';
import type { RichContent } from '@/rules/text';
import { askQuietly, ignoreRefusal, type ReplyHeader } from '../dialogs/ask';
import { DialogCtrl } from '../dialogs/DialogCtrl';
import type { TextAlign } from '../dialogs/Prompt';
import { pauseTaps } from '../stack/pauseTaps';
import { Screen } from '../stack/Screen';

/** What views and dialogs share: they are opened by name, and talk to the server and the player. */
export abstract class NamedScreen<Data = void> extends Screen<Data> {
  /**
   * What must arrive before the first `open`, such as a map's pictures. Return nothing when it is all at hand.
   * `progress` takes a fraction from 0 to 1.
   */
  loading(_data: Data, _progress: (fraction: number) => void): Promise<unknown> | undefined {
    return undefined;
  }

  /**
   * Asks again what the screen shows when such an order is refused, whoever gave it: it may be over, and be refused for
   * ever. The player has been told why, and goes on meanwhile.
   */
  protected onRefusal<Reply extends ReplyHeader>(
    orders: readonly ReplyName[],
    look: () => Question<Reply>,
    show?: (reply: Reply) => void,
  ): void {
    const seen = (reply: Reply) => {
      show?.(reply);
      pauseTaps();
    };
    for (const order of orders) {
      gameNet.on(order, ({ ok }) => ok !== OK_DEFAULT && this.shown && askQuietly(look(), seen, ignoreRefusal), this);
    }
  }

  protected showMsg(text: RichContent | undefined, suffix?: RichContent, fromBottom?: boolean): void {
    DialogCtrl.instance.showMsg(text, suffix, fromBottom);
  }

  protected showInfoDialog(text: RichContent | undefined, align?: TextAlign): void {
    DialogCtrl.instance.showInfoDialog(text, align);
  }

  /** A push may close the screen while its question is up. What it asked about has gone, and nothing is done. */
  protected confirm(text: RichContent, confirmed: () => void): void {
    DialogCtrl.instance.showConfirmDialog(text, () => {
      if (!this.scope.disposed) confirmed();
    });
  }
}
