/** Plain text values that survive a restart. */
export type KeyValue = {
  /**
   * Null means that nothing is kept under the key, while an empty text is a value of its own.
   */
  getItem: (key: string) => Promise<string | null>
  setItem: (key: string, value: string) => Promise<void>
  removeItem: (key: string) => Promise<void>
  multiGet: (keys: string[]) => Promise<readonly (readonly [string, string | null])[]>
  multiSet: (entries: [string, string][]) => Promise<void>
  multiRemove: (keys: string[]) => Promise<void>
}
