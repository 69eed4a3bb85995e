import { decodeUtf8 } from './utf8';
import { WireError } from './WireError';

/** Reads big-endian values from a message body. A read past the end throws a `WireError`. */
export class ByteReader {
  private readonly view: DataView;
  private readonly length: number;
  private position = 0;

  constructor(private readonly bytes: Uint8Array) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
    this.length = bytes.length;
  }

  get bytesAvailable(): number {
    return this.length - this.position;
  }

  readBoolean(): boolean {
    return this.view.getUint8(this.take(1)) !== 0;
  }

  readInt(): number {
    return this.view.getInt32(this.take(4));
  }

  /** Exact up to 2^53, which no time or amount in the game reaches. */
  readLong(): number {
    const at = this.take(8);
    return this.view.getInt32(at) * 2 ** 32 + this.view.getUint32(at + 4);
  }

  readFloat(): number {
    return this.view.getFloat32(this.take(4));
  }

  /** A 16-bit byte length, then that many bytes of UTF-8. */
  readUTF(): string {
    const size = this.view.getUint16(this.take(2));
    const start = this.take(size);
    return decodeUtf8(this.bytes, start, start + size);
  }

  /** Steps over `size` bytes and returns where they begin. */
  private take(size: number): number {
    const start = this.position;
    if (start + size > this.length) throw new WireError('The message ends in the middle of a value');
    this.position = start + size;
    return start;
  }
}
