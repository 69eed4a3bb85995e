import { OK_DEFAULT } from '@/protocol';
import { DialogCtrl } from './DialogCtrl';

interface ReplyHeader {
  readonly ok: number;
  readonly errorMsg?: string | undefined;
}

const toasted = new WeakSet<ReplyHeader>();

/** Once for each reply, however many screens hear it. */
export function toastRefusal(reply: ReplyHeader): void {
  if (toasted.has(reply)) return;
  toasted.add(reply);
  DialogCtrl.instance.showMsg(reply.errorMsg);
}

/** The usual handler of a reply: the overlay goes; a refusal is toasted, unless `refused` takes it; else go on. */
export function replyHandler<Reply extends ReplyHeader>(
  succeeded?: (reply: Reply) => void,
  refused: (reply: Reply) => void = toastRefusal,
): (reply: Reply) => void {
  return (reply) => {
    DialogCtrl.instance.removeLoading();
    if (reply.ok === OK_DEFAULT) succeeded?.(reply);
    else refused(reply);
  };
}

/** In place of the toast, for a refusal that the player need not hear of. */
export function ignoreRefusal(): void {}
