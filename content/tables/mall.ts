/*
 * Builds the mall table, which holds forging recipes for equipment followed by exchanges of tokens
 * for items. The first set is forged from materials alone, and each later set also consumes pieces
 * of an earlier one. Forging ids are computed while exchange ids are written by hand, so the
 * latter have to stay above the last forging id.
 */
import type { MallNeed, MallRow } from '@/rules/tables/MallitemRuleData';
import { equipId, PARTS_PER_SET } from './equipment';
import { cells, upTo } from './rows';

const Kind = { chest: 1, forging: 2, treasure: 3 };

type Counts = Record<string, number>;

/** What each set from the second on costs beside its price: materials, and pieces of a lesser set. */
const REFORGING: readonly { items: Counts; pieces?: number; fromSet?: number; gold?: number }[] = [
  { items: { jingtiekuang: 5 }, pieces: 2 },
  { items: { jingtiekuang: 10 } },
  { items: { baiyinkuang: 15 } },
  { items: { wujinkuang: 15 } },
  { items: { zijinkuang: 10 } },
  { items: { zijinkuang: 10, jingtiekuang: 15 } },
  { items: { zijinkuang: 10, baiyinkuang: 15 } },
  { items: { zijinkuang: 10, wujinkuang: 15 } },
  { items: { zijinkuang: 20 } },
  { items: { jinjiebaoshi: 100 } },
  { items: { jinjiebaoshi: 100 }, fromSet: 10, gold: 1000 },
];

const EXCHANGES: readonly { id: number; sort: number; kind: number; product: string; items: Counts }[] = [
  { id: 69, sort: 69, kind: Kind.chest, product: 'xiaoxingzizhong', items: { jiaochangling: 10 } },
  { id: 70, sort: 70, kind: Kind.chest, product: 'xiaoxingbaoxiang', items: { jiaochangling: 10 } },
  { id: 72, sort: 72, kind: Kind.chest, product: 'zhongxingbaoxiang', items: { zhongjijiaochangling: 15 } },
  { id: 73, sort: 74, kind: Kind.chest, product: 'daxingbaoxiang', items: { gaojijiaochangling: 15 } },
  { id: 74, sort: 75, kind: Kind.treasure, product: 'chujijingyanshu', items: { jiaochangling: 10 } },
  { id: 75, sort: 76, kind: Kind.treasure, product: 'zhaomuling', items: { jiaochangling: 10 } },
];

function needs(counts: Counts): MallNeed[] {
  return Object.entries(counts).map(([id, count]) => cells({ '-id': id, '-count': count }));
}

function forging(set: number, part: number) {
  // Ids run part by part through set 1, then set 2, and so on. With five parts to a set, set 12
  // part 1 gets 11 * 5 + 1 = 56.
  const id = (set - 1) * PARTS_PER_SET + part;
  return cells({ '-id': id, '-mallType': Kind.forging, '-sort': id, '-equipGet': equipId(set, part) });
}

function firstSetRow(part: number): MallRow {
  // The first and last parts take shougu, the ones between them pige.
  const isWeaponOrRing = part === 1 || part === PARTS_PER_SET;
  const items: Counts = isWeaponOrRing ? { shougu: 10, wumu: 5 } : { pige: 5, wumu: 5 };
  return { ...forging(1, part), '-copper': '10000', needItem: needs(items) };
}

export function mallRows(): MallRow[] {
  const parts = upTo(PARTS_PER_SET);
  // Unless an entry says otherwise, it consumes three pieces of the same part from the set just
  // below. The last entry names set 10 instead, so recipe 56 needs three of equip46.
  const reforged = REFORGING.flatMap(({ items, pieces = 3, fromSet, gold }, index) => {
    // Index 0 is set 2, because set 1 has no lesser set to consume.
    const set = index + 2;
    return parts.map((part) => ({
      ...forging(set, part),
      ...(gold ? cells({ '-gold': gold }) : cells({ '-copper': 20_000 })),
      needItem: needs(items),
      needEquip: needs({ [equipId(fromSet ?? set - 1, part)]: pieces }),
    }));
  });
  // needItem stays outside `cells`, which would flatten the list into a string.
  const exchanges = EXCHANGES.map(({ id, sort, kind, product, items }) => ({
    ...cells({ '-id': id, '-mallType': kind, '-sort': sort, '-copper': 100, '-itemGet': product }),
    needItem: needs(items),
  }));
  return [...parts.map(firstSetRow), ...reforged, ...exchanges];
}
