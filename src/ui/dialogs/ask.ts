import type { Question } from '@/net';
import { OK_DEFAULT } from '@/protocol';
import { DialogCtrl } from './DialogCtrl';

interface ReplyHeader {
  readonly ok: number;
  readonly errorMsg?: string | undefined;
}

type Listener<Reply> = (reply: Reply) => void;

export function toastRefusal({ errorMsg }: ReplyHeader): void {
  DialogCtrl.instance.showMsg(errorMsg);
}

/** In place of the toast, for a refusal that the player need not hear of. */
export function ignoreRefusal(): void {}

/** Like `ask`, for what need not hold the player up. */
export function askQuietly<Reply extends ReplyHeader>(
  question: Question<Reply>,
  succeeded?: Listener<Reply>,
  refused: Listener<Reply> = toastRefusal,
): void {
  question.answered = (reply) => {
    if (reply.ok === OK_DEFAULT) succeeded?.(reply);
    else refused(reply);
  };
}

/**
 * Says what follows a request: `ask(request.equip_depart(id), (reply) => …)`. It belongs to that request alone, and happens
 * wherever the player has gone by then. The loading overlay lasts until the reply.
 */
export function ask<Reply extends ReplyHeader>(
  question: Question<Reply>,
  succeeded?: Listener<Reply>,
  refused?: Listener<Reply>,
): void {
  const endWait = DialogCtrl.instance.wait();
  askQuietly(question, succeeded, refused);
  const { answered } = question;
  question.answered = (reply) => {
    endWait();
    answered?.(reply);
  };
}
