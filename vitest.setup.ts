import 'fake-indexeddb/auto'
import { configure } from 'mobx'
import { vi } from 'vitest'

// Tests may spy on the actions of a store.
configure({ safeDescriptors: false })

// It would give up after a second, which a busy machine may need.
const { waitFor } = vi
vi.waitFor = (check, options = 60_000) => waitFor(check, options)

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

// A database waits for real time, and the tests of stores run on a clock of their own.
vi.mock('@/platform/secureStore', () => {
  const secrets = new Map<string, string>()
  return {
    secureStore: {
      getItem: async (key: string) => secrets.get(key) ?? null,
      setItem: async (key: string, value: string) => void secrets.set(key, value),
      removeItem: async (key: string) => void secrets.delete(key),
    },
  }
})

// `core/api/testService` can stand in for the service.
vi.mock('@/core/api/client', { spy: true })

// These draw on a page, which few tests have.
vi.mock('@/platform/alert', () => ({ showAlert: vi.fn() }))
vi.mock('@/platform/nativeToast', () => ({ NativeToast: { showWithGravity: vi.fn() } }))

/** The line is up. */
globalThis.navigator ??= { onLine: true } as Navigator
