/*
 * Pins the written form of file sizes and contract periods, including missing values.
 */
import { expect, it } from 'vitest'
import { capacityText, effectivePeriod } from '@/screens/contractDetail/sections/informationTexts'

// 524 / 1,048,576 is about 0.0004997 and rounds down, while 525 gives about 0.0005007 and rounds
// up to 0.001.
it.each([
  [undefined, ''],
  [0, '0.000 MB'],
  [524, '0.000 MB'],
  [525, '0.001 MB'],
  [1_572_864, '1.500 MB'],
])('writes the size of %s bytes as "%s"', (bytes, text) => expect(capacityText(bytes)).toBe(text))

it.each([
  [{ effectiveDate: '2026-01-02', expireDate: '2026-12-31' }, '02/01/2026 - 31/12/2026'],
  [{ effectiveDate: '2026-01-02' }, '02/01/2026 - Không xác định'],
  [{ expireDate: '2026-12-31' }, '- 31/12/2026'],
])('names the period %o', (contract, text) => expect(effectivePeriod(contract)).toBe(text))
