import { useCallback, useInsertionEffect, useRef } from 'react'

/**
 * A function for effects and subscriptions that always sees the latest values. React 19.2's own one keeps the values of
 * the first drawing in components wrapped by `memo`, which every `observer` is.
 */
export const useEffectEvent = <Args extends unknown[], Result>(event: (...args: Args) => Result) => {
  const latest = useRef(event)
  useInsertionEffect(() => {
    latest.current = event
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
