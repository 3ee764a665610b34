/*
 * Keeps secrets in indexed storage, encrypted with AES-GCM under a key that is made once and
 * stored in the browser. Where the browser offers no `crypto.subtle`, a map in memory takes over
 * and its content ends with the page.
 */
import { indexedStore } from '@/platform/indexedStore'
import type { SecureStore } from '@/platform/secureStore.types'

/**
 * Decryption needs the same `iv` that encrypted the data, so the two are stored together.
 */
type Secret = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const ENCRYPTION_KEY = 'secureStore'
const keys = indexedStore<CryptoKey>('parvela-keys')
const secrets = indexedStore<Secret>('parvela-secrets')

/** The browser keeps the key but hands its bytes to nobody, this page included. */
const makeKey = async () => {
  const kept = await keys.get(ENCRYPTION_KEY)
  if (kept) return kept
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // Waiting for this write means that no secret is encrypted with a key that failed to be kept.
  await keys.set(ENCRYPTION_KEY, made)
  return made
}

let key: Promise<CryptoKey> | undefined
/**
 * The promise is shared, not just its result: two first calls at once would otherwise make two
 * keys, and what the overwritten one encrypted could not be read later.
 */
const encryptionKey = () => (key ??= makeKey())

const encrypted: SecureStore = {
  async getItem(name) {
    const secret = await secrets.get(name)
    if (!secret) return null
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: secret.iv }, await encryptionKey(), secret.data)
    return new TextDecoder().decode(data)
  },

  async setItem(name, value) {
    // Each write takes a new `iv`, because AES-GCM loses its protection when one is used twice
    // with the same key.
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    await secrets.set(name, {
      iv,
      data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await encryptionKey(), text),
    })
  },

  async removeItem(name) {
    await secrets.remove(name)
  },
}

const secretsOfThisRun = new Map<string, string>()

const forThisRun: SecureStore = {
  getItem: async (name) => secretsOfThisRun.get(name) ?? null,
  setItem: async (name, value) => void secretsOfThisRun.set(name, value),
  removeItem: async (name) => void secretsOfThisRun.delete(name),
}

/** Browsers don't encrypt for a page that came by plain http from another machine: it keeps no secret for later. */
export const secureStore = 'subtle' in crypto ? encrypted : forThisRun
