import { OK_DEFAULT } from '@/protocol';
import { DialogCtrl } from './DialogCtrl';

interface ReplyHeader {
  readonly ok: number;
  readonly errorMsg?: string | undefined;
}

export function toastRefusal(reply: ReplyHeader): void {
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
