// @vitest-environment happy-dom
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, it } from 'vitest'
import { DropdownButton } from '@/components/basics/DropdownButton'

// Without onPress both rows end up in the list field, which is disabled for 0 options and enabled
// for 1.
it.each([
  ['nothing', [], true],
  ['something', [{ label: 'VELUNA', value: 1 }], false],
])('opens only where there is something to choose: %s', (_, options, isDisabled) =>
  expect(renderToStaticMarkup(<DropdownButton options={options} />).includes('aria-disabled="true"')).toBe(isDisabled),
)
