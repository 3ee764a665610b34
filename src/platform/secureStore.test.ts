/*
 * Tests the store through its own calls and by looking at the record it leaves in indexed storage.
 */
import { expect, test, vi } from 'vitest'
import { indexedStore } from '@/platform/indexedStore'
import { secureStore } from '@/platform/secureStore'

// A mock registered for this module elsewhere would otherwise be tested in its place.
vi.unmock('@/platform/secureStore')

test('a credential of any length and script comes back, and lies encrypted in between', async () => {
  const token = 'Phiên đăng nhập '.repeat(1000)
  await secureStore.setItem('velunaAuthedInfo_nguyễn@example.vn', token)

  expect(await secureStore.getItem('velunaAuthedInfo_nguyễn@example.vn')).toBe(token)
  const stored = await indexedStore<{ data: ArrayBuffer }>('parvela-secrets').get('velunaAuthedInfo_nguyễn@example.vn')
  expect(new TextDecoder().decode(stored?.data)).not.toContain('nhập')

  await secureStore.removeItem('velunaAuthedInfo_nguyễn@example.vn')
  expect(await secureStore.getItem('velunaAuthedInfo_nguyễn@example.vn')).toBeNull()
})

test('credentials stored at the same moment share one key', async () => {
  await Promise.all(['a', 'b', 'c'].map((name) => secureStore.setItem(name, name)))
  // AES-GCM refuses to decrypt with another key than the one that encrypted, so reading back all
  // three shows that one key served them.
  expect(await Promise.all(['a', 'b', 'c'].map(secureStore.getItem))).toEqual(['a', 'b', 'c'])
})
