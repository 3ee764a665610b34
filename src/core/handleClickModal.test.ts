/*
 * Checks that each button type makes exactly one navigation call, or none for an unknown type.
 */
import { expect, test, vi } from 'vitest'
import { handleClickModal } from '@/core/handleClickModal'

test.each([
  ['logout', 'reset', [{ index: 0, routes: [{ name: 'login' }] }]],
  ['back', 'goBack', []],
  ['verify_cts', 'navigate', ['VerifyCTS']],
  ['cancel', undefined, []],
])('the button "%s" calls %s', (type, call, args) => {
  const navigation = { reset: vi.fn(), goBack: vi.fn(), navigate: vi.fn() }
  handleClickModal(type, navigation as never)
  // Gathers the calls of all three mocks, so an extra call on another one fails too.
  const calls = Object.entries(navigation).flatMap(([name, { mock }]) => mock.calls.map((given) => [name, given]))
  expect(calls).toEqual(call ? [[call, args]] : [])
})
