import type { Codec } from './codec';
import { type Fields, type Infer, type RecordType, record } from './record';
import { int, string } from './scalars';

/** The result code of success. Every other code is a refusal. */
export const OK_DEFAULT = 1;
export const OK_INVALID_REQUEST = -99999;

/** So that `create({})` makes a success. */
const resultCode: Codec<number> = { ...int, zero: OK_DEFAULT };
const header = { ok: resultCode, errorMsg: string };
type Header = typeof header;

/** What every reply begins with: the result code, and the text to show for a refusal. */
export const ControllerResponse = record('ControllerResponse', header);
export type ControllerResponse = Infer<typeof ControllerResponse>;

/** A record behind the reply header. Its fields are on the wire whatever the result code. */
export function reply<F extends Fields>(
  name: string,
  fields: F,
): RecordType<{ -readonly [K in keyof (Header & F)]: (Header & F)[K]['zero'] }>;
export function reply(name: string, fields: Fields): RecordType<unknown> {
  return record(name, { ...header, ...fields });
}
