import type { EventName } from './events';

/** A request on its way. Its own reply is given to `answered`. */
export interface Question<Reply> {
  answered?(reply: Reply): void;
  /** Set once the player has tapped the wait for it away. */
  isAbandoned?: boolean;
}

interface Waiting extends Question<never> {
  readonly event: EventName;
  readonly body: string;
  readonly askedAt: number;
  /** When a later question was answered first. */
  overtakenAt: number;
}

/** Less than a player needs to ask again, and more than lies between replies that overtake each other. */
const OVERTAKING_MS = 200;
/** Less than a player waits before he gives up. No server takes so much longer for one request than for another. */
const IGNORING_MS = 2000;

/**
 * The requests of one connection that wait for a reply. A reply does not name its question. Those of one kind come in the
 * order of their questions; those of different kinds may overtake each other; and some never come.
 */
export class Questions {
  /** In the order in which they were asked. */
  private waiting: Waiting[] = [];

  add(event: EventName, body: Uint8Array): Question<never> {
    const question: Waiting = { event, body: String(body), askedAt: Date.now(), overtakenAt: Infinity };
    this.waiting.push(question);
    return question;
  }

  /** The last of its kind, if it is the same and the player gave it up although its answer may be on its way. */
  findAbandoned(event: EventName, body: Uint8Array): Question<never> | undefined {
    const last = this.waiting.findLast((question) => question.event === event);
    return last?.isAbandoned && last.overtakenAt === Infinity && last.body === String(body) ? last : undefined;
  }

  /** Takes the question to which this is the reply: the first that the server has not passed over. */
  settle(event: EventName): Question<never> | undefined {
    const now = Date.now();
    const alike = this.waiting.filter((question) => question.event === event);
    const question = alike.find(({ overtakenAt }) => now - overtakenAt < OVERTAKING_MS) ?? alike[0];
    if (!question) return undefined;
    const place = this.waiting.indexOf(question);
    this.waiting.splice(place, 1);
    for (const earlier of this.waiting.slice(0, place)) {
      // After a stall all answers arrive at once, so that their own time tells nothing.
      const isIgnored = question.askedAt - earlier.askedAt > IGNORING_MS;
      earlier.overtakenAt = Math.min(earlier.overtakenAt, isIgnored ? -Infinity : now);
    }
    return question;
  }
}
