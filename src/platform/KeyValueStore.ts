const ENTRIES = 'entries';

/** Values by name in an IndexedDB database of their own. A write has happened wholly, or not at all, when it settles. */
export class KeyValueStore<Value> {
  constructor(private readonly database: string) {}

  get(key: string): Promise<Value | undefined> {
    return this.transact('readonly', (entries) => entries.get(key));
  }

  async keys(): Promise<string[]> {
    return (await this.transact('readonly', (entries) => entries.getAllKeys())).map(String);
  }

  /** Stores the value and, in the same step, removes the `obsolete` keys. */
  async put(key: string, value: Value, obsolete: readonly string[] = []): Promise<void> {
    await this.transact('readwrite', (entries) => {
      for (const old of obsolete) entries.delete(old);
      return entries.put(value, key);
    });
  }

  private async transact<T>(mode: IDBTransactionMode, use: (entries: IDBObjectStore) => IDBRequest<T>): Promise<T> {
    const database = await this.open();
    return new Promise<T>((resolve, reject) => {
      const transaction = database.transaction(ENTRIES, mode);
      const request = use(transaction.objectStore(ENTRIES));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    }).finally(() => database.close());
  }

  private open(): Promise<IDBDatabase> {
    return new Promise((resolve, reject) => {
      const opening = indexedDB.open(this.database);
      opening.onupgradeneeded = () => opening.result.createObjectStore(ENTRIES);
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => reject(opening.error);
    });
  }
}
