/*
 * Builds the remote-signing clients without noting failed renewals; callers still get the error.
 */
import { newClients } from '@/core/api/remoteSigning'

export const getVelunaClients = newClients()
