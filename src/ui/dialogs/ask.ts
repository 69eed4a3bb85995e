import type { Question } from '@/net';
import { OK_DEFAULT } from '@/protocol';
import { guide } from '../guide';
import { DialogCtrl } from './DialogCtrl';

export interface ReplyHeader {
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
  // A mere look at the same thing leaves the answer to him who gave up waiting for it.
  if (question.answered && !succeeded) return;
  question.answered = (reply) => {
    if (reply.ok === OK_DEFAULT) return succeeded?.(reply);
    refused(reply);
    if (refused !== ignoreRefusal) guide.report('ask', 'refused');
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
  question.isAbandoned = false;
  const endWait = DialogCtrl.instance.wait(() => (question.isAbandoned = true));
  askQuietly(question, succeeded, refused);
  const { answered } = question;
  question.answered = (reply) => {
    // The wait ends last, so that the overlay doesn't blink where another request follows at once.
    try {
      answered?.(reply);
    } finally {
      endWait();
    }
  };
}
