/**
 * Tells from the browser's online flag and its events whether there is a connection; true does not
 * promise that a server can be reached.
 */
export const isConnected = async () => navigator.onLine !== false

/** Reports each change; gives back how to stop. */
export const onConnectionChange = (listener: (connected: boolean) => void) => {
  const report = () => listener(navigator.onLine)
  window.addEventListener('online', report)
  window.addEventListener('offline', report)
  return () => {
    window.removeEventListener('online', report)
    window.removeEventListener('offline', report)
  }
}
