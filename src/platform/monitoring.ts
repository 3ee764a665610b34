/** A measured piece of work. */
export type Trace = { putAttribute: (name: string, value: string) => void; stop: () => Promise<void> }

export const startTrace = async (_name: string): Promise<Trace> => ({
  putAttribute: () => undefined,
  stop: async () => undefined,
})

export const logError = (error: unknown, context = '') => console.warn(context, error)
