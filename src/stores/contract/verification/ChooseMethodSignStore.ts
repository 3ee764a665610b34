/*
 * A type of its own that adds no members to `EditionStore`.
 */
import { EditionStore } from '@/stores/shared/EditionStore'

export class ChooseMethodSignStore extends EditionStore {}
