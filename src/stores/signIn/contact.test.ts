/*
 * Checks which texts pass as an e-mail address or phone number, edges included: 64 characters
 * before the "@" pass, 65 don't.
 */
import { expect, it } from 'vitest'
import { isContact } from '@/stores/signIn/contact'

it.each([
  ['lan@minhan.example', true],
  [' 0912345678 ', true],
  ['84912345678', true],
  [`${'a'.repeat(64)}@b.vn`, true],
  [`${'a'.repeat(65)}@b.vn`, false],
  ['lan@minhan', false],
  ['lan@minhan..example', false],
  ['@minhan.example', false],
  ['+84912345678', false],
  ['912345678', false],
  ['0123456', false],
  ['   ', false],
])('%j: %s', (text, expected) => {
  expect(isContact(text)).toBe(expected)
})
