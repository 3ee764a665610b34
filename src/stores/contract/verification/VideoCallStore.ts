/*
 * Extends `EditionStore` with an empty body, so it behaves the same.
 */
import { EditionStore } from '@/stores/shared/EditionStore'

export class VideoCallStore extends EditionStore {}
