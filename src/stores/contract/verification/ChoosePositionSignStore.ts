/*
 * Inherits all it has from `EditionStore` and declares nothing itself.
 */
import { EditionStore } from '@/stores/shared/EditionStore'

export class ChoosePositionSignStore extends EditionStore {}
