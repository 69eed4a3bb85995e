/** The result code of a refusal that the client need not tell from any other. */
const REFUSED = 0;

export class Refusal extends Error {
  constructor(
    text: string,
    readonly code = REFUSED,
  ) {
    super(text);
  }
}

/** Ends the request with a text for the player. Nothing is undone, so a handler checks before it changes. */
export function refuse(text: string, code?: number): never {
  throw new Refusal(text, code);
}
