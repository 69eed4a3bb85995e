import { WireError } from '../wire';
import { BitUtils, FRAME_HEADER_BYTES } from './BitUtils';

export const MAX_BODY_BYTES = 16 * 1024 * 1024;
const LENGTH_BYTES = 4;

/** Cuts one socket's stream into message bodies, in time linear in the bytes however they are split. */
export class FrameCutter {
  private buffer = new Uint8Array(0);
  private start = 0;
  private end = 0;

  append(bytes: Uint8Array): void {
    if (this.end + bytes.length > this.buffer.length) this.makeRoom(bytes.length);
    this.buffer.set(bytes, this.end);
    this.end += bytes.length;
  }

  /**
   * The next body, or nothing until its frame is whole. Throws a `WireError` for an impossible length: no later
   * frame can be found then, so the connection is lost.
   */
  next(): Uint8Array | undefined {
    const waiting = this.buffer.subarray(this.start, this.end);
    if (waiting.length < LENGTH_BYTES) return undefined;
    const length = new DataView(waiting.buffer, waiting.byteOffset).getInt32(0);
    if (length < 0 || length > MAX_BODY_BYTES) throw new WireError(`A frame cannot hold ${length} bytes`);
    const body = BitUtils.eventDispath(waiting);
    if (body) this.start += FRAME_HEADER_BYTES + length;
    return body;
  }

  /** Leaves as much room free as it copies, so that all the copying stays in proportion to what arrives. */
  private makeRoom(arriving: number): void {
    const waiting = this.buffer.subarray(this.start, this.end);
    this.buffer = new Uint8Array(waiting.length * 2 + arriving);
    this.buffer.set(waiting);
    this.start = 0;
    this.end = waiting.length;
  }
}
