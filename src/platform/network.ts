import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'

/** Only a plain "no" of the phone counts as no connection. */
const connected = (state: NetworkState) => state.isConnected !== false

export const isConnected = async () => connected(await getNetworkStateAsync())

/** Reports each change; gives back how to stop. */
export const onConnectionChange = (listener: (connected: boolean) => void) => {
  const subscription = addNetworkStateListener((state) => listener(connected(state)))
  return () => subscription.remove()
}
