import { useEffect } from 'react'
import { onConnectionChange } from '@/platform/network'

type HomeStore = {
  interval?: ReturnType<typeof setInterval>
  getNotification: () => unknown
  clearIntervalNotification: () => void
}

const POLL_EVERY = 10_000

/** What both editions do while their tab screen is open: count unread notifications, fetch waiting files ahead. */
export const useSignedInDuties = (home: HomeStore, cache: { fetchContractsAndCacheFile: () => unknown }) => {
  useEffect(() => {
    const count = () => {
      home.clearIntervalNotification()
      void home.getNotification()
      home.interval = setInterval(() => void home.getNotification(), POLL_EVERY)
    }
    count()
    void cache.fetchContractsAndCacheFile()
    // A lost connection has stopped the count.
    const stopWatching = onConnectionChange((isConnected) => isConnected && count())
    return () => {
      stopWatching()
      home.clearIntervalNotification()
    }
  }, [home, cache])
}
