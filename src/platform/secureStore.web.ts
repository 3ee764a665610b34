import type { SecureStore } from '@/platform/secureStore.types'

/** A browser has no protected storage of an app's own: the credentials last as long as the tab. */
export const secureStore: SecureStore = {
  getItem: async (key) => sessionStorage.getItem(key),
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
}
