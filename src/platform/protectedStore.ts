import { KeyValueStore } from './KeyValueStore';

const CIPHER = 'AES-GCM';
const IV_BYTES = 12;

interface Sealed {
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const secrets = new KeyValueStore<Sealed>('wrenfold-secrets');

async function seal(name: string, secret: string): Promise<void> {
  const key = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, ['encrypt', 'decrypt']);
  const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
  const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, key, new TextEncoder().encode(secret));
  await secrets.put(name, { key, iv, data });
}

async function unseal(name: string): Promise<string | undefined> {
  const sealed = await secrets.get(name);
  if (!sealed) return undefined;
  return new TextDecoder().decode(
    await crypto.subtle.decrypt({ name: CIPHER, iv: sealed.iv }, sealed.key, sealed.data),
  );
}

let writes = Promise.resolve();

/**
 * Secrets, encrypted in IndexedDB under a key that scripts can use but never read.
 * Where the browser lacks either (a plain-http page, some private windows), nothing is remembered.
 */
export const protectedStore = {
  set(name: string, secret: string): void {
    writes = writes.then(() => seal(name, secret)).catch(() => undefined);
  },

  /** Answers after every earlier `set` has ended. */
  get(name: string): Promise<string | undefined> {
    return writes.then(() => unseal(name)).catch(() => undefined);
  },
};
