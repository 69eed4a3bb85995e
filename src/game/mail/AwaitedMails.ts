import type { ControllerResponse, MailBean } from '@/protocol';
import { replyHandler } from '@/ui';

export type MailIds = readonly MailBean['mailId'][];

/** The mails named by the requests of one kind that are on their way. Replies name none, but come in order. */
export class AwaitedMails {
  private sent: MailIds[] = [];

  constructor(private readonly succeeded: (ids: MailIds) => void) {}

  add(ids: MailIds) {
    this.sent.push(ids);
  }

  has(id: MailBean['mailId']): boolean {
    return this.sent.some((ids) => ids.includes(id));
  }

  settle(reply: ControllerResponse) {
    const ids = this.sent.shift() ?? [];
    replyHandler(() => this.succeeded(ids))(reply);
  }

  /** A new connection answers nothing that the old one was asked. */
  clear() {
    this.sent = [];
  }
}
