import { uuid } from 'expo-modules-core'

/** A random id (version 4) that nobody else has. */
export const newUuid = () => uuid.v4()
