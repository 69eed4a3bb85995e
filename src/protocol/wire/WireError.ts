/** Bytes that are no valid message, or a value that no message can carry. */
export class WireError extends Error {
  override readonly name = 'WireError';
}
