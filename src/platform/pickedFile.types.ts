/** A file that the user picked. A browser's address for it has neither name nor extension: read them here. */
export type PickedFile = { uri: string; name: string; type: string; size: number }
