// @vitest-environment happy-dom
import { act, memo, useEffect } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { useEffectEvent } from '@/platform/useEffectEvent'

// The effect runs in both renders because `turn` changes, and the second run has to push "B". A
// function that kept the values of the first render would push "A" twice.
it('sees the latest values, also in a memoised component', async () => {
  // React warns about `act` unless this global is true.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const seen: string[] = []
  const Probe = memo(({ file, turn }: { file: string; turn: number }) => {
    const note = useEffectEvent(() => seen.push(file))
    useEffect(() => {
      note()
    }, [turn])
    return null
  })
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<Probe file="A" turn={1} />))
  await act(async () => root.render(<Probe file="B" turn={2} />))
  expect(seen).toEqual(['A', 'B'])
})
