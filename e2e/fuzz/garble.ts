import type { Codec, ListType, RecordType } from '@/protocol';
import type { Random } from '../../content/pipeline/random';

export const HOSTILE_TEXTS = [
  '',
  ' ',
  '<img data-injected src=x onerror="throw 1">',
  '</span><b data-injected>粗</b>',
  '<color=#f00><size=9999>[color=red]大',
  '"); background: url("//elsewhere.invalid/x',
  '//elsewhere.invalid/x.png',
  '../../index',
  '${name}$&$`%s{0}',
  '__proto__',
  'constructor',
  '{"a":[',
  '-1,,|;:_',
  '\u202e𠮷😀\n\r\t\0',
  '长'.repeat(2000),
];

const INTS = [0, -1, 1, 2, 7, 99, 100_000, 2 ** 31 - 1, -(2 ** 31)];
const LONGS = [...INTS, Number.MAX_SAFE_INTEGER, Number.MIN_SAFE_INTEGER];
const FLOATS = [0, -1, 0.5, 1e-30, 3e38, -3e38];
const LONG_TEXT = 200;
const DEEPEST_INVENTION = 4;

const isList = (codec: Codec<unknown>): codec is ListType<unknown> => codec.kind === 'list';
const isRecord = (codec: Codec<unknown>): codec is RecordType<unknown> => codec.kind === 'record';

/** A value that the wire can carry and that no sound server would send. */
function invent(codec: Codec<unknown>, chance: Random, depth: number): unknown {
  if (codec.zero === undefined && (depth > DEEPEST_INVENTION || chance.chance(0.35))) return undefined;
  if (isList(codec)) return Array.from({ length: chance.int(0, 3) }, () => invent(codec.item, chance, depth + 1));
  if (isRecord(codec)) return garble(codec, {}, chance, chance.pick([0, 1]), depth + 1);
  if (codec.kind === 'string') return chance.pick(HOSTILE_TEXTS);
  if (codec.kind === 'bool') return chance.chance(0.5);
  return chance.pick(codec.kind === 'int' ? INTS : codec.kind === 'long' ? LONGS : FLOATS);
}

/** Texts such as battle reports have a structure of their own, which damage in one place leaves mostly readable. */
function scratch(text: string, chance: Random, share: number): string {
  if (chance.chance(0.6))
    return text.replace(/\d+/g, (real) => (chance.chance(share / 4) ? `${chance.pick(INTS)}` : real));
  const at = chance.int(0, text.length);
  return text.slice(0, at) + (chance.chance(0.5) ? text.slice(chance.int(at, text.length)) : '');
}

function spoil(codec: Codec<unknown>, value: unknown, chance: Random, share: number, depth: number): unknown {
  if (typeof value === 'string' && chance.chance(value.length > LONG_TEXT ? share * 3 : share / 2)) {
    return scratch(value, chance, share);
  }
  if (chance.chance(share)) return invent(codec, chance, depth);
  if (isRecord(codec) && value) return garble(codec, value, chance, share, depth + 1);
  if (isList(codec) && Array.isArray(value))
    return value.map((item) => spoil(codec.item, item, chance, share, depth + 1));
  return value;
}

/** A copy of a message in which about this share of the values, at any depth, is absent, extreme or hostile. */
export function garble(record: RecordType<unknown>, values: object, chance: Random, share: number, depth = 0): object {
  const real = new Map<string, unknown>(Object.entries(values));
  const fields = Object.entries(record.fields).map(([key, codec]) => {
    const value = real.get(key) ?? codec.zero;
    // A reply that has become a refusal would hardly be read.
    return [key, key === 'ok' ? value : spoil(codec, value, chance, share, depth)];
  });
  return Object.fromEntries(fields);
}
