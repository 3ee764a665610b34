/*
 * Runs each formatter over its own rows of input and expected result, numbers and strings told
 * apart: 0 is not "0".
 */
import { expect, test } from 'vitest'
import * as format from '@/core/format'

// `formatData` rounds down, so 1048575 bytes stay at 1,023.999 KB, while the other two size
// formatters round to nearest: 1280 / 1024 = 1.25 gives "1.3".
test.each([
  [
    format.formatCurrency,
    [
      [1234567, '1.234.567'],
      ['-1234', '-1.234'],
      [999, '999'],
      [0, 0],
      [undefined, 0],
    ],
  ],
  [
    format.formatPrice,
    [
      ['0012000', '12.000'],
      ['', 0],
      ['miễn phí', 'NaN'],
    ],
  ],
  [
    format.formatNumber,
    [
      ['1234567', '1,234,567'],
      [null, 0],
    ],
  ],
  [
    format.convertNumber,
    [
      [undefined, 0],
      [0, 0],
      [7, '07'],
      [12, 12],
    ],
  ],
  [
    format.formatData,
    [
      [1023, '1,023 Byte'],
      [1536, '1.5 KB'],
      [1048575, '1,023.999 KB'],
      [1048576, '1 MB'],
      ['123456789012', '114.978 GB'],
      [null, '0 Byte'],
      [undefined, '0'],
    ],
  ],
  [
    format.formatFileSize,
    [
      [0, '0 B'],
      [1023, '1023 B'],
      [1024, '1.0 Kb'],
      [1280, '1.3 Kb'],
      [1048576, '1.0 Mb'],
    ],
  ],
  [
    format.convertBytesToDisplay,
    [
      [1023, { value: 1023, unit: 'Bytes' }],
      [1536, { value: '2', unit: 'KB' }],
      [1048576, { value: '1.00', unit: 'MB' }],
      [1610612736, { value: '1.500', unit: 'GB' }],
    ],
  ],
])('%o', (write, cases) => {
  // The input is compared along with the result, so a failure names the row it came from.
  for (const [value, text] of cases) expect([value, write(value as never)]).toEqual([value, text])
})
