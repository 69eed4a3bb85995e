import type { Codec, ControllerResponse, RecordType } from '../wire';

export type Argument = number | boolean | string | undefined;

/** A request's arguments as they travel, where a string may be absent. */
export type OnWire<Params> = { [I in keyof Params]: Params[I] extends string ? string | undefined : Params[I] };

/** A request with its reply: one command id serves both. */
export interface Exchange<
  Id extends number = number,
  Params extends Argument[] = Argument[],
  Reply = ControllerResponse,
> {
  readonly id: Id;
  readonly reply: RecordType<Reply>;
  readonly wireTypes: readonly Codec<Argument>[];
  /** Never set: it carries the labelled parameters to the types that derive from the declaration. */
  readonly params?: Params;
}

interface BareExchange<Id extends number, Reply> extends Exchange<Id, [], Reply> {
  /** Gives the request its parameters: their labels, then their wire types, both in wire order. */
  with<Params extends Argument[]>(...wireTypes: WireTypes<OnWire<Params>>): Exchange<Id, Params, Reply>;
}

type WireTypes<Values> = { [I in keyof Values]: Codec<Values[I]> } & Codec<Argument>[];

/** Declares a request by its command id and the record that answers it. */
export function ask<Id extends number, Reply extends ControllerResponse>(
  id: Id,
  reply: RecordType<Reply>,
): BareExchange<Id, Reply> {
  return { id, reply, wireTypes: [], with: (...wireTypes) => ({ id, reply, wireTypes }) };
}
