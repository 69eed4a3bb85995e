/*
 * Holds an unsigned 64-bit number as two 32-bit halves and converts it to and from text, bytes and
 * the wire. Most operations go through the private `value`, which joins the halves into a bigint
 * and splits it again; only the wire methods handle the halves directly, high one first.
 */
import type { ByteReader, ByteWriter } from './wire';

const HALF_BITS = 32n;
const LOW_HALF = 0xffffffffn;
const MIN_RADIX = 2;
const MAX_RADIX = 36;

/** An unsigned 64-bit integer as two halves, exact where a `long` field's plain number would round. */
export class LongJS {
  constructor(
    public lowerUint = 0,
    public higherUint = 0,
  ) {}

  /** The eight bytes, least significant first. */
  get bytes(): Uint8Array {
    const view = new DataView(new ArrayBuffer(8));
    view.setBigUint64(0, this.value, true);
    return new Uint8Array(view.buffer);
  }

  private get value(): bigint {
    return (BigInt(this.higherUint) << HALF_BITS) + BigInt(this.lowerUint);
  }

  /**
   * Bits above the 64th are dropped, so 2^64 wraps to 0.
   */
  private set value(value: bigint) {
    this.lowerUint = Number(value & LOW_HALF);
    this.higherUint = Number((value >> HALF_BITS) & LOW_HALF);
  }

  /** Letters count as 10 to 35 in any radix, and other signs as 0. */
  fromString(text = '', radix = 10): void {
    const digits = Array.from(text, (character) => Number.parseInt(character, MAX_RADIX) || 0);
    // Each step shifts by one digit: `ff` in radix 16 gives 15, then 15 * 16 + 15 = 255. A digit
    // is not checked against the radix, so `1A` in radix 10 gives 20.
    this.value = digits.reduce((value, digit) => value * BigInt(radix) + BigInt(digit), 0n);
  }

  /** Too few bytes leave the value 0. */
  fromBytes(bytes: Uint8Array, position = 0, littleEndian = false): void {
    // `byteOffset` matters when `bytes` is a view into a larger buffer.
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
    const fits = position >= 0 && position + 8 <= bytes.length;
    this.value = fits ? view.getBigUint64(position, littleEndian) : 0n;
  }

  parseData(reader: ByteReader): void {
    // `>>> 0` makes a half unsigned; a negative one would corrupt the sum in `value`.
    this.higherUint = reader.readInt() >>> 0;
    this.lowerUint = reader.readInt() >>> 0;
  }

  toData(writer: ByteWriter): void {
    writer.writeInt(this.higherUint);
    writer.writeInt(this.lowerUint);
  }

  toString(radix = 10): string {
    if (radix < MIN_RADIX || radix > MAX_RADIX)
      throw new RangeError(`基数参数必须介于 2 到 36 之间；当前值为 ${radix}。`);
    return this.value.toString(radix);
  }

  equals(other?: LongJS): boolean {
    return this.value === other?.value;
  }

  reset(): void {
    this.value = 0n;
  }

  copy(other: LongJS): void {
    this.value = other.value;
  }

  clone(): LongJS {
    return this.cloneTo();
  }

  cloneTo(target = new LongJS()): LongJS {
    target.copy(this);
    return target;
  }
}
