import {
  type Pushes,
  type PushName,
  type PushOf,
  type ReplyOf,
  type RequestName,
  type Requests,
  requests,
} from './catalogue';
import { pushes } from './pushes';

/** The areas whose replies are not named by simply capitalising the request. */
const renamedAreas = { friends: 'Friend', heroFavor: 'Herofavor', pvpBattle: 'Pvp', secMap: 'Map' } as const;
const KEEPS_ITS_CASE = 'user_setGuideNoStr';
const HAS_NO_NAME = 'chat_getPrivateMsg';
/** Kept because its number is taken. No message uses it. */
const reserved = { Nation_createNation_Reader: '65' } as const;

type ReplyArea<Area extends string> = Area extends keyof typeof renamedAreas
  ? (typeof renamedAreas)[Area]
  : Capitalize<Area>;

type ReplyConstant<Name> = Name extends typeof KEEPS_ITS_CASE
  ? `${Name}_Reader`
  : Name extends `${infer Area}_${infer Action}`
    ? `${ReplyArea<Area>}_${Action}_Reader`
    : never;

type NetConstTable = typeof reserved & {
  readonly [Name in Exclude<RequestName, typeof HAS_NO_NAME> as ReplyConstant<Name>]: `${Requests[Name]['id']}`;
} & { readonly [Name in PushName]: `${Pushes[Name]['id']}` };

function replyConstant(name: string): string {
  if (name === KEEPS_ITS_CASE) return `${name}_Reader`;
  const [area = '', action] = name.split('_');
  const renamed: Readonly<Record<string, string>> = renamedAreas;
  return `${renamed[area] ?? area.charAt(0).toUpperCase() + area.slice(1)}_${action}_Reader`;
}

/**
 * The event under which each message is delivered: its command id in decimal. The reply to `building_upgradeBuilding`
 * is `Building_upgradeBuilding_Reader`; a push has its record's name.
 */
export const NetConst = Object.fromEntries([
  ...Object.entries(reserved),
  ...Object.entries(requests)
    .filter(([name]) => name !== HAS_NO_NAME)
    .map(([name, { id }]) => [replyConstant(name), String(id)]),
  ...Object.entries(pushes).map(([name, { id }]) => [name, String(id)]),
]) as NetConstTable;

/** The record of each reply, by event. */
export type ReplyEvents = { [Name in RequestName as `${Requests[Name]['id']}`]: ReplyOf<Name> };

/** The record of each push, by event. */
export type PushEvents = { [Name in PushName as `${Pushes[Name]['id']}`]: PushOf<Name> };
