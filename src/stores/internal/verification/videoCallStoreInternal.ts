/*
 * Runs the inherited video call store with internalEdition as its edition.
 */
import { internalEdition } from '@/core/edition'
import { VideoCallStore } from '@/stores/contract/verification/VideoCallStore'

export class videoCallStoreInternal extends VideoCallStore {
  get edition() {
    return internalEdition
  }
}
