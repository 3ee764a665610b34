import { useCallback, useEffect, useRef } from 'react'
import { failureText } from '@/core/api/answers'
import { showDialogError } from '@/core/toasts'

/** Tells a failure in the dialog that calls this, unless the dialog has closed; says whether it did. */
export const useDialogError = () => {
  const isShown = useRef(true)
  const takeAway = useRef<() => void>(undefined)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
      takeAway.current?.()
    }
  }, [])
  return useCallback((error: unknown) => {
    if (isShown.current) takeAway.current = showDialogError(failureText(error))
    return isShown.current
  }, [])
}
