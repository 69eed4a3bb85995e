import type { eventType, PushEvents, ReplyEvents } from '@/protocol';

/**
 * The payloads of the client's own events. An event has none unless the module that emits it says so:
 * `declare module '@/net/events' { interface ClientEvents { ADD_MSG: ChatMsgEvent } }`.
 */
export interface ClientEvents {
  onopen: Event;
  onerror: Event;
  onclose: Event;
}

interface Events extends ReplyEvents, PushEvents, ClientEvents {}

export type EventName = keyof Events | eventType;
export type Payload<E extends EventName> = E extends keyof Events ? Events[E] : undefined;
export type Handler<E extends EventName> = (payload: Payload<E>) => void;

/** The events whose payload begins with the reply header. */
export type ReplyName = keyof ReplyEvents;
