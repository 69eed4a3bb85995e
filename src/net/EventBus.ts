import type { EventName, Handler, Payload } from './events';

interface Subscription {
  handler(payload: unknown): void;
  readonly owner: object | undefined;
  readonly once: boolean;
}

type PayloadArgument<E extends EventName> =
  undefined extends Payload<E> ? [payload?: Payload<E>] : [payload: Payload<E>];

/** Delivers events at once and in the order of subscription, so the managers hear each one before any screen. */
export class EventBus {
  private readonly subscriptions = new Map<EventName, Set<Subscription>>();

  /** The handler runs with its owner as `this`. Subscribing the same pair again changes nothing. */
  on<E extends EventName>(event: E, handler: Handler<E>, owner?: object): void {
    this.subscribe(event, { handler, owner, once: false });
  }

  once<E extends EventName>(event: E, handler: Handler<E>, owner?: object): void {
    this.subscribe(event, { handler, owner, once: true });
  }

  off<E extends EventName>(event: E, handler: Handler<E>, owner?: object): void {
    const subscription = this.find(event, handler, owner);
    if (subscription) this.subscriptions.get(event)?.delete(subscription);
  }

  /** Ends every subscription of the owner. */
  targetOff(owner: object): void {
    for (const listeners of this.subscriptions.values()) {
      for (const subscription of listeners) if (subscription.owner === owner) listeners.delete(subscription);
    }
  }

  /** Whoever subscribes during a delivery waits for the next one; whoever leaves during it is not called. */
  emit<E extends EventName>(event: E, ...payload: PayloadArgument<E>): void;
  emit(event: EventName, payload?: unknown): void {
    this.deliver(event, payload);
  }

  protected deliver(event: EventName, payload: unknown): void {
    const listeners = this.subscriptions.get(event);
    if (!listeners) return;
    for (const subscription of [...listeners]) {
      if (!listeners.has(subscription)) continue;
      if (subscription.once) listeners.delete(subscription);
      this.tell(event, () => subscription.handler.call(subscription.owner, payload));
    }
  }

  /** One listener that fails costs the others nothing. */
  protected tell(event: EventName, listener: () => void): void {
    try {
      listener();
    } catch (error) {
      console.error(`A listener of event ${event} failed`, error);
    }
  }

  private subscribe(event: EventName, subscription: Subscription): void {
    if (this.find(event, subscription.handler, subscription.owner)) return;
    const listeners = this.subscriptions.get(event) ?? new Set();
    this.subscriptions.set(event, listeners.add(subscription));
  }

  private find(event: EventName, handler: unknown, owner: object | undefined): Subscription | undefined {
    const listeners = [...(this.subscriptions.get(event) ?? [])];
    return listeners.find((subscription) => subscription.handler === handler && subscription.owner === owner);
  }
}
