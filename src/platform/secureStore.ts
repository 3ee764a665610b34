import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store'
import type { SecureStore } from '@/platform/secureStore.types'

/** The system takes letters, digits, "-", "_" and "." only; a key may hold a user id of any form. */
const safe = (key: string) =>
  key.replace(/[^\w-]/g, (character) => `.${character.charCodeAt(0).toString(16).padStart(4, '0')}`)

export const secureStore: SecureStore = {
  getItem: (key) => getItemAsync(safe(key)),
  setItem: (key, value) => setItemAsync(safe(key), value),
  removeItem: (key) => deleteItemAsync(safe(key)),
}
