import { getNetworkStateAsync } from 'expo-network'

export const isConnected = async () => (await getNetworkStateAsync()).isConnected === true
