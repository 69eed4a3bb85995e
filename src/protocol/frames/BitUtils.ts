/** A frame is the body's length, a shift, and the body rotated by that shift as one string of bits. */
export const FRAME_HEADER_BYTES = 8;
const SHIFT_OFFSET = 4;
const SHIFT_LIMIT = 500_000;

/** Never a multiple of 8, which would leave the body as it is. */
function drawShift(): number {
  const shift = Math.floor(Math.random() * SHIFT_LIMIT);
  return shift % 8 === 0 ? shift + 1 : shift;
}

/** Changes `bytes` itself. Only the lowest three bits of `shift` count. */
function shiftLeft(bytes: Uint8Array, shift: number): Uint8Array {
  const bits = shift & 7;
  let next = bytes[0] ?? 0;
  for (let index = bytes.length - 1; index >= 0; index--) {
    const byte = bytes[index] ?? 0;
    bytes[index] = (byte << bits) | (next >> (8 - bits));
    next = byte;
  }
  return bytes;
}

/** Undoes `shiftLeft`. */
function shiftRight(bytes: Uint8Array, shift: number): Uint8Array {
  const bits = shift & 7;
  let previous = bytes.at(-1) ?? 0;
  for (let index = 0; index < bytes.length; index++) {
    const byte = bytes[index] ?? 0;
    bytes[index] = (byte >> bits) | (previous << (8 - bits));
    previous = byte;
  }
  return bytes;
}

/** The frame that carries a body. */
function encode(body: Uint8Array, shift = drawShift()): Uint8Array<ArrayBuffer> {
  const frame = new Uint8Array(FRAME_HEADER_BYTES + body.length);
  const header = new DataView(frame.buffer);
  header.setInt32(0, body.length);
  header.setInt32(SHIFT_OFFSET, shift);
  frame.set(body, FRAME_HEADER_BYTES);
  shiftLeft(frame.subarray(FRAME_HEADER_BYTES), shift);
  return frame;
}

/** The body of one frame, in bytes of its own; nothing when the frame is not whole. */
function eventDispath(frame: Uint8Array): Uint8Array | undefined {
  if (frame.length < FRAME_HEADER_BYTES) return undefined;
  const header = new DataView(frame.buffer, frame.byteOffset, FRAME_HEADER_BYTES);
  const end = FRAME_HEADER_BYTES + header.getInt32(0);
  if (end < FRAME_HEADER_BYTES || end > frame.length) return undefined;
  return shiftRight(new Uint8Array(frame.subarray(FRAME_HEADER_BYTES, end)), header.getInt32(SHIFT_OFFSET));
}

export const BitUtils = { encode, eventDispath, shiftLeft, shiftRight };
