/** What the browser keeps for the device, in IndexedDB. The app and its service worker both read it. */

export interface StoredFile {
  data: ArrayBuffer;
  type: string;
  /** When it was written, in milliseconds. */
  savedAt?: number;
}

export interface EncryptedSecret {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

interface Stores {
  /** By path. */
  files: StoredFile;
  /** By the name of the entry. */
  secrets: EncryptedSecret;
  /** Usable by scripts, never readable. */
  keys: CryptoKey;
}
type StoreName = keyof Stores;

/** Some browsers never answer after a failure of their own. People are to learn it, rather than wait for ever. */
const LONGEST_OPENING_MS = 20_000;

let opened: Promise<IDBDatabase> | undefined;

function database(): Promise<IDBDatabase> {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('device', 1);
    setTimeout(() => {
      if (request.readyState === 'done') return;
      opened = undefined;
      reject(new Error('The storage does not open'));
    }, LONGEST_OPENING_MS);
    request.onupgradeneeded = () => {
      for (const name of ['files', 'secrets', 'keys'] satisfies StoreName[]) request.result.createObjectStore(name);
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => {
      opened = undefined;
      reject(request.error);
    };
  });
  return opened;
}

function answerOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

export async function read<Name extends StoreName>(store: Name, key: string): Promise<Stores[Name] | undefined> {
  return answerOf((await database()).transaction(store).objectStore(store).get(key));
}

export async function keysOf(store: StoreName): Promise<string[]> {
  const keys = await answerOf((await database()).transaction(store).objectStore(store).getAllKeys());
  return keys.map(String);
}

/** All entries whose keys begin so. */
export async function readBelow<Name extends StoreName>(store: Name, start: string): Promise<[string, Stores[Name]][]> {
  const entries = (await database()).transaction(store).objectStore(store);
  const range = IDBKeyRange.bound(start, `${start}\uffff`);
  const [keys, values] = await Promise.all([answerOf(entries.getAllKeys(range)), answerOf(entries.getAll(range))]);
  return keys.map((key, at) => [String(key), values[at]]);
}

/** Writes, and removes what is undefined. All of it succeeds or nothing. */
export async function write<Name extends StoreName>(
  store: Name,
  entries: ReadonlyMap<string, Stores[Name] | undefined>,
): Promise<void> {
  const transaction = (await database()).transaction(store, 'readwrite', { durability: 'strict' });
  const done = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  for (const [key, value] of entries) {
    if (value === undefined) transaction.objectStore(store).delete(key);
    else transaction.objectStore(store).put(value, key);
  }
  await done;
}
