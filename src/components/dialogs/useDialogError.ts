import { useCallback, useEffect, useRef } from 'react'
import { failureText, isUnanswered, tellFailure } from '@/core/api/answers'
import { SessionEnded } from '@/core/session'
import { showDialogError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'

/**
 * Tells a failure in the dialog that calls this. Once the dialog has closed, the app tells it: nobody should take for
 * done what has failed. The end of a session has been told already.
 */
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
    if (!isShown.current) return void tellFailure(error, 'Dialog')
    logError(error, 'Dialog')
    if (error instanceof SessionEnded) return
    // Without an answer nobody knows that it has failed.
    takeAway.current = showDialogError(failureText(error), isUnanswered(error) ? 'alert.alert' : undefined)
  }, [])
}
