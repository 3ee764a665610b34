// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest'
import { storage, StorageKeys } from '@/core/storage'
import { keyValue } from '@/platform/keyValue'
import { secureStore } from '@/platform/secureStore'

beforeEach(() => {
  localStorage.clear()
})

it.each([
  ['QUILLON_TOKEN_KEY', secureStore, keyValue],
  [StorageKeys.VELUNA_AUTHED_INFO('an@example.vn'), secureStore, keyValue],
  [StorageKeys.USER_ID, keyValue, secureStore],
])('keeps %s in its own home only', async (key, home, other) => {
  await storage.save(key, 'value')
  // The quotes show that the value is kept as JSON, which `load` parses back.
  expect(await home.getItem(key)).toBe('"value"')
  expect(await other.getItem(key)).toBeNull()
  expect(await storage.load(key)).toBe('value')
  await storage.remove(key)
  expect(await home.getItem(key)).toBeNull()
})

it('never throws: what cannot be read is missing, what cannot be kept is reported', async () => {
  // Written past `storage`, the bare text vi is not valid JSON, so `load` turns the parse error
  // into null.
  await keyValue.setItem('defaultLanguage', 'vi')
  expect(await storage.load('defaultLanguage')).toBeNull()

  // JSON cannot hold an object that contains itself, so `save` fails before anything is written.
  const circular: { self?: object } = {}
  circular.self = circular
  expect(await storage.save('key', circular)).toBe(false)
})

it('lets nothing of the last user stay when the next one has no such value', async () => {
  await storage.save(StorageKeys.TENANT_ID, 'tenant-1')
  // Undefined is kept as the JSON text null, which takes the place of 'tenant-1'.
  await storage.save(StorageKeys.TENANT_ID, undefined)
  expect(await keyValue.getItem(StorageKeys.TENANT_ID)).toBe('null')
  expect(await storage.load(StorageKeys.TENANT_ID)).toBeNull()
})
