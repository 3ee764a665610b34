/*
 * Hands out AsyncStorage itself as the key-value store, without a wrapper.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import type { KeyValue } from '@/platform/keyValue.types'

export const keyValue: KeyValue = AsyncStorage
