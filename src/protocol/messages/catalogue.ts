import type { Infer, RecordType } from '../wire';
import { arenaRequests } from './arena';
import type { Exchange, OnWire } from './ask';
import { battleRequests } from './battle';
import { campaignRequests } from './campaign';
import { heroDevelopmentRequests } from './heroDevelopment';
import { heroesRequests } from './heroes';
import { homeCityRequests } from './homeCity';
import { itemsRequests } from './items';
import { legionsRequests } from './legions';
import { loginRequests } from './login';
import { nationsRequests } from './nations';
import type { pushes } from './pushes';
import { questsRequests } from './quests';
import { rechargeRequests } from './recharge';
import { socialRequests } from './social';
import { userRequests } from './user';
import { worldRequests } from './world';

/** The last part of the version text, by which a server knows what this client can read. */
export const PROTOCOL_NUMBER = 1409;

export const gameRequests = {
  ...arenaRequests,
  ...battleRequests,
  ...campaignRequests,
  ...heroDevelopmentRequests,
  ...heroesRequests,
  ...homeCityRequests,
  ...itemsRequests,
  ...legionsRequests,
  ...nationsRequests,
  ...questsRequests,
  ...rechargeRequests,
  ...socialRequests,
  ...userRequests,
  ...worldRequests,
};

/** The requests of both servers. They share one numbering, so an id never means two things. */
export const requests = { ...loginRequests, ...gameRequests };

export type Requests = typeof requests;
export type RequestName = keyof Requests;
export type GameRequestName = keyof typeof gameRequests;
export type LoginRequestName = keyof typeof loginRequests;
export type ParamsOf<Name extends RequestName> = NonNullable<Requests[Name]['params']>;
export type ArgsOf<Name extends RequestName> = OnWire<ParamsOf<Name>>;
export type ReplyOf<Name extends RequestName> = Infer<Requests[Name]['reply']>;

export type Pushes = typeof pushes;
export type PushName = keyof Pushes;
export type PushOf<Name extends PushName> = Infer<Pushes[Name]['record']>;

/** The record that the given requests and pushes bring to the client, by command id. */
export function recordsById(
  exchanges: Readonly<Record<string, Exchange>>,
  unasked: Readonly<Record<string, { id: number; record: RecordType<unknown> }>> = {},
): readonly (RecordType<unknown> | undefined)[] {
  const table: RecordType<unknown>[] = [];
  for (const { id, reply } of Object.values(exchanges)) table[id] = reply;
  for (const { id, record } of Object.values(unasked)) table[id] = record;
  return table;
}
