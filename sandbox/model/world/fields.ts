import { DropResult, FiledBean, GPSType, SimpleFieldBean } from '@/protocol';
import type { ItemRoute } from '@/rules/items/itemget';
import { range } from '@/rules/numbers';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { type Cell, cellIndex, cellKey, isOnMap } from '@/rules/world/MapConst';
import { FIELD_KINDS, type FieldKind } from '../../../content/world/fieldKinds';
import { worldLayers } from '../../../content/world/worldLayers';
import { type Realm, realmState } from '../../core';
import { playerItems } from '../lord/bag';

export interface Field extends Cell {
  readonly kind: FieldKind;
  /** How often it has been taken. At `max` it is used up, until it grows back. */
  readonly num: number;
  readonly max: number;
  readonly lasttime: number;
}

const TAKINGS = 3;
const REGROWTH_MS = 30 * 60_000;
const KINDS = new Map(FIELD_KINDS.map((kind) => [kind.type, kind]));
/** What a field yields for each of its levels, by its main yield. */
const YIELD_PER_LEVEL = { food: 1200, copper: 800, tech: 10, silver: 4, prestige: 12 };
const EXP_PER_LEVEL = 60;

const takingsOf = realmState('fields', (): Record<string, { num: number; lasttime: number }> => ({}));

export function fieldAt(realm: Realm, cell: Cell): Field | undefined {
  const kind = isOnMap(cell) ? KINDS.get(worldLayers().data[cellIndex(cell)] ?? 0) : undefined;
  if (!kind) return undefined;
  const { num = 0, lasttime = 0 } = takingsOf(realm)[cellKey(cell)] ?? {};
  return { x: cell.x, y: cell.y, kind, lasttime, max: TAKINGS, num: realm.now - lasttime < REGROWTH_MS ? num : 0 };
}

/** Every field at most `radius` cells away along either axis. */
export function fieldsAround(realm: Realm, centre: Cell, radius: number): Field[] {
  const steps = range(-radius, radius);
  return steps.flatMap((x) => steps.flatMap((y) => fieldAt(realm, { x: centre.x + x, y: centre.y + y }) ?? []));
}

/** Counts a plundering and tells everyone. */
export function takeField(realm: Realm, cell: Cell): void {
  const field = fieldAt(realm, cell);
  if (!field) return;
  const taken = { num: Math.min(field.num + 1, field.max), lasttime: realm.now };
  takingsOf(realm)[cellKey(cell)] = taken;
  realm.broadcast('FiledInfoUpdate', { filedBean: filedBean({ ...field, ...taken }) });
}

/** Who guards a field, in the form that `npcArmy` takes. */
export function fieldGuard({ kind: { name, level }, x, y }: Field) {
  const tier = level < 20 ? [1, 2, 5] : [3, 4, 7];
  return {
    name: `${name}守军`,
    level,
    units: Math.min(5, 1 + Math.floor(level / 8)),
    troopIds: [...tier.slice((x + y) % tier.length), ...tier].slice(0, tier.length),
    count: 10 + level * 12,
    seed: cellKey({ x, y }),
  };
}

/** The items for which the client's where-to-get table sends the player to this kind of field. */
function promisedItems(fieldType: number): string[] {
  const routes = Object.entries(JsonLoad.instance.getData('itemget')?.item ?? {});
  const leadsHere = ({ mid, gid }: ItemRoute) => mid === GPSType.AttackFiled && (gid === fieldType || gid === 0);
  return routes.filter(([, ways]) => ways.some(leadsHere)).map(([itemId]) => itemId);
}

export function fieldDrop({ type, level, yields }: FieldKind): DropResult {
  const scale = level + 2;
  const count = Math.ceil(level / 15);
  return DropResult.create({
    copper: scale * 100,
    exp: scale * EXP_PER_LEVEL,
    [yields]: scale * YIELD_PER_LEVEL[yields],
    items: playerItems(Object.fromEntries(promisedItems(type).map((itemId) => [itemId, count]))),
  });
}

export const filedBean = ({ x, y, num, max, lasttime }: Field) => FiledBean.create({ x, y, num, max, lasttime });

export const simpleFieldBean = ({ x, y, num, max, lasttime, kind: { type, level } }: Field) =>
  SimpleFieldBean.create({ x, y, num, max, lasttime, type, level });
