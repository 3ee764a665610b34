import type { ReactNode } from 'react'

/** The signature that the system draws. Until it can be drawn, the methods bring the pictures. */
export const useSystemSignature = (_isDefault = false) => ({
  hiddenCopy: null as ReactNode,
  isReady: true,
  capture: async () => {},
})
