/*
 * Keeps the values in the browser's localStorage, which works synchronously; the async functions
 * turn what it throws, such as a full quota, into a rejected promise.
 */
import type { KeyValue } from '@/platform/keyValue.types'

export const keyValue: KeyValue = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  multiGet: async (keys) => keys.map((key) => [key, localStorage.getItem(key)]),
  multiSet: async (entries) => entries.forEach(([key, value]) => localStorage.setItem(key, value)),
  multiRemove: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
}
