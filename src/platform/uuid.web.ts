/** A random id (version 4) that nobody else has. */
export const newUuid = () => crypto.randomUUID()
