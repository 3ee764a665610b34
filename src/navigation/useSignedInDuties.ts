import { useEffect } from 'react'

type HomeStore = { interval?: ReturnType<typeof setInterval>; getNotification: () => unknown }

const POLL_EVERY = 10_000

/** What both editions do while their tab screen is open: count unread notifications, fetch waiting files ahead. */
export const useSignedInDuties = (home: HomeStore, cache: { fetchContractsAndCacheFile: () => unknown }) => {
  useEffect(() => {
    void home.getNotification()
    void cache.fetchContractsAndCacheFile()
    const poll = setInterval(() => void home.getNotification(), POLL_EVERY)
    home.interval = poll
    return () => clearInterval(poll)
  }, [home, cache])
}
