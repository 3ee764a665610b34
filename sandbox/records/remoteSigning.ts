import type { Account } from './accounts'

/** How the remote-signing services call a user; each of them may add something of its own to the name. */
export const remoteUserId = ({ userName }: Pick<Account, 'userName'>) => `${userName}_0123456789`

export type Device = { device_id: string; publicKey: string }

/** What the remote-signing services keep. */
export const remoteSigningRecords = () => ({
  /** For whom a token speaks, and until when; without a user it is the app's own. */
  tokens: new Map<string, { userId?: string; validUntil: number }>(),
  /** Users by the token that renews their others, once. */
  refreshTokens: new Map<string, string>(),
  /** The phones of each user. */
  devices: new Map<string, Device[]>(),
})
