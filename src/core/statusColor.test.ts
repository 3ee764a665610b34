/*
 * Feeds the initialling words through the colour lookup, which compares texts and not codes, so
 * both must agree on the exact Vietnamese wording; code 6 exercises the fallback word.
 */
import { expect, test } from 'vitest'
import { AppColors } from '@/core/constants'
import { convertProgressContractKN, returnColorByStatus } from '@/core/statusColor'

test.each([
  [1, '#666666'],
  [2, AppColors.color_1388CC],
  [3, AppColors.color_EE0033],
  [5, AppColors.color_EE0033],
  [6, '#B84F1F'],
])('the word for initialling code %d has the colour of its meaning', (code, color) => {
  expect(returnColorByStatus(convertProgressContractKN(code))).toBe(color)
})

test('an unknown word is green', () => {
  expect(returnColorByStatus('Chưa rõ')).toBe('#458021')
})
