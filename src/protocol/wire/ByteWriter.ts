import { WireError } from './WireError';

const INITIAL_CAPACITY = 256;
const MAX_STRING_BYTES = 0xffff;
const encoder = new TextEncoder();

/** Collects big-endian values in a buffer that grows as needed. */
export class ByteWriter {
  private bytes = new Uint8Array(INITIAL_CAPACITY);
  private view = new DataView(this.bytes.buffer);
  private position = 0;

  get length(): number {
    return this.position;
  }

  writeBoolean(value: boolean): void {
    const at = this.reserve(1);
    this.view.setUint8(at, value ? 1 : 0);
  }

  writeInt(value: number): void {
    const at = this.reserve(4);
    this.view.setInt32(at, value);
  }

  writeLong(value: number): void {
    const whole = Math.trunc(value);
    const at = this.reserve(8);
    this.view.setInt32(at, Math.floor(whole / 2 ** 32));
    this.view.setUint32(at + 4, whole >>> 0);
  }

  writeFloat(value: number): void {
    const at = this.reserve(4);
    this.view.setFloat32(at, value);
  }

  /** A 16-bit byte length, then the UTF-8. Throws a `WireError` for a text that the length cannot count. */
  writeUTF(value: string): void {
    const encoded = encoder.encode(value);
    if (encoded.length > MAX_STRING_BYTES) throw new WireError(`A string of ${encoded.length} bytes is too long`);
    const at = this.reserve(2);
    this.view.setUint16(at, encoded.length);
    this.writeBytes(encoded);
  }

  writeBytes(value: Uint8Array): void {
    const at = this.reserve(value.length);
    this.bytes.set(value, at);
  }

  /** A copy of what has been written. */
  toBytes(): Uint8Array<ArrayBuffer> {
    return this.bytes.slice(0, this.position);
  }

  /** Makes room for `size` bytes and returns where they go. It may replace `bytes` and `view`, so call it first. */
  private reserve(size: number): number {
    const start = this.position;
    this.position += size;
    if (this.position > this.bytes.length) {
      const grown = new Uint8Array(this.position * 2);
      grown.set(this.bytes);
      this.bytes = grown;
      this.view = new DataView(grown.buffer);
    }
    return start;
  }
}
