import { useEffect, useState } from 'react'

/** The whole seconds since a moment, by the clock: they go on while the app is in the background. */
export const useSecondsSince = (moment: number) => {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [])
  return Math.floor(Math.max(0, now - moment) / 1000)
}
