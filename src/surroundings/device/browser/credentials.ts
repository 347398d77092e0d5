/*
 * Encrypts each secret with AES-GCM before it goes to the `secrets` store and decrypts it on the
 * way back, with one key from the `keys` store that is made on first use.
 */
import type { Credentials } from '../device';
import { read, write } from './storage';

/** Secrets at rest are encrypted under a key that the app's scripts can use but nobody can read out. */
export const credentials: Credentials = {
  async get(entry) {
    const secret = await read('secrets', entry);
    if (!secret) return undefined;
    return new TextDecoder().decode(
      await crypto.subtle.decrypt({ name: 'AES-GCM', iv: secret.iv }, await key(), secret.data),
    );
  },

  async set(entry, secret) {
    // AES-GCM must not use an IV twice under one key, so each write draws a new one and stores it
    // beside the data.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), new TextEncoder().encode(secret));
    await write('secrets', new Map([[entry, { iv, data }]]));
  },

  remove: (entry) => write('secrets', new Map([[entry, undefined]])),
};

let used: Promise<CryptoKey> | undefined;

function key(): Promise<CryptoKey> {
  // Keeps the promise, not the key: calls that overlap share one lookup and can not make two keys.
  used ??= storedKey();
  return used;
}

async function storedKey(): Promise<CryptoKey> {
  const stored = await read('keys', 'credentials');
  if (stored) return stored;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  await write('keys', new Map([['credentials', made]]));
  return made;
}
