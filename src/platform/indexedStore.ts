/**
 * Wraps one IndexedDB database with a single object store in promises. The database is opened at
 * the first call, and each call then makes its one request in a transaction of its own, so several
 * calls are not atomic together.
 */
const ITEMS = 'items'

const openDatabase = (name: string) =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const opening = indexedDB.open(name, 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore(ITEMS)
    opening.onsuccess = () => resolve(opening.result)
    opening.onerror = () => reject(opening.error)
  })

/** A database of the browser: any value that can be cloned, by its key. */
export const indexedStore = <T>(name: string) => {
  let database: Promise<IDBDatabase> | undefined

  const run = async <R>(mode: IDBTransactionMode, act: (items: IDBObjectStore) => IDBRequest<R>) => {
    // The promise is kept rather than the database, so that calls that overlap at the start share
    // one opening.
    database ??= openDatabase(name)
    const transaction = (await database).transaction(ITEMS, mode)
    const request = act(transaction.objectStore(ITEMS))
    return new Promise<R>((resolve, reject) => {
      // Waits for the transaction, not for the request: a write counts only once it is committed.
      transaction.oncomplete = () => resolve(request.result)
      transaction.onabort = () => reject(transaction.error ?? request.error)
    })
  }

  return {
    get: (key: string) => run<T | undefined>('readonly', (items) => items.get(key)),
    keys: async () => (await run('readonly', (items) => items.getAllKeys())) as string[],
    set: (key: string, value: T) => run('readwrite', (items) => items.put(value, key)),
    remove: (key: string) => run('readwrite', (items) => items.delete(key)),
  }
}
