/*
 * Takes its state and behaviour from `EditionStore` without any change.
 */
import { EditionStore } from '@/stores/shared/EditionStore'

export class ChoosePhotoSignStore extends EditionStore {}
