const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Calling the platform's decoder costs more than decoding this many bytes by hand. */
const SHORT_BYTES = 128;
const FIRST_THREE_BYTE_UNIT = 0x800;
const SURROGATE_MASK = 0xf800;
const SURROGATE = 0xd800;

export function decodeUtf8(bytes: Uint8Array, start: number, end: number): string {
  const text = end - start <= SHORT_BYTES ? decodeCommon(bytes, start, end) : undefined;
  return text ?? decoder.decode(bytes.subarray(start, end));
}

/** Decodes ASCII and the three-byte characters, Chinese among them. Gives up on anything else, damage included. */
function decodeCommon(bytes: Uint8Array, start: number, end: number): string | undefined {
  const units: number[] = [];
  for (let at = start; at < end; ) {
    const first = bytes[at++] ?? 0;
    if (first < 0x80) {
      units.push(first);
      continue;
    }
    const second = bytes[at++] ?? 0;
    const third = bytes[at++] ?? 0;
    if (at > end || first >> 4 !== 0b1110 || second >> 6 !== 0b10 || third >> 6 !== 0b10) return undefined;
    const unit = ((first & 0x0f) << 12) | ((second & 0x3f) << 6) | (third & 0x3f);
    if (unit < FIRST_THREE_BYTE_UNIT || (unit & SURROGATE_MASK) === SURROGATE) return undefined;
    units.push(unit);
  }
  return String.fromCharCode(...units);
}
