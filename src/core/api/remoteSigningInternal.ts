import { newClients } from '@/core/api/remoteSigning'

export const getVelunaClients = newClients()
export const getVelunaAuthClient = (alias?: string | null) => getVelunaClients(alias).authClient
export const getVelunaUnAuthClient = (alias?: string | null) => getVelunaClients(alias).unAuthClient
