import 'fake-indexeddb/auto'

/** The browser's stores, for the browser forms of `src/platform` that the tests run on. */
const values = new Map<string, string>()

globalThis.localStorage ??= {
  get length() {
    return values.size
  },
  key: (index) => [...values.keys()][index] ?? null,
  getItem: (key) => values.get(key) ?? null,
  setItem: (key, value) => void values.set(key, String(value)),
  removeItem: (key) => void values.delete(key),
  clear: () => values.clear(),
}
