import type { EventName } from './events';

/** A request on its way. Its own reply is given to `answered`. */
export interface Question<Reply> {
  answered?(reply: Reply): void;
}

interface Waiting extends Question<never> {
  readonly number: number;
  readonly since: number;
}

/** How long later questions may be answered before one counts as ignored. */
const PATIENCE_MS = 3000;

/**
 * The requests of one connection that wait for a reply. A reply does not name its question. Those of one kind come in the
 * order of their questions; those of different kinds may overtake each other.
 */
export class Questions {
  private readonly waiting = new Map<EventName, Waiting[]>();
  private asked = 0;
  private lastAnswered = 0;

  add(event: EventName): Question<never> {
    const question: Waiting = { number: ++this.asked, since: Date.now() };
    this.waiting.set(event, [...(this.waiting.get(event) ?? []), question]);
    return question;
  }

  /** Takes the question to which this is the reply, and forgets those before it, which the server has ignored. */
  settle(event: EventName): Question<never> | undefined {
    const waiting = this.waiting.get(event) ?? [];
    while (waiting.length > 1 && this.isIgnored(waiting[0])) waiting.shift();
    const question = waiting.shift();
    this.lastAnswered = Math.max(this.lastAnswered, question?.number ?? 0);
    return question;
  }

  private isIgnored(question: Waiting | undefined): boolean {
    return question !== undefined && question.number < this.lastAnswered && Date.now() - question.since > PATIENCE_MS;
  }
}
