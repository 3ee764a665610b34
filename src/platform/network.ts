import { getNetworkStateAsync } from 'expo-network'

/** Only a plain "no" of the phone counts as no connection. */
export const isConnected = async () => (await getNetworkStateAsync()).isConnected !== false
