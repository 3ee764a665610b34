import type { ReactNode } from 'react'

export type OverlayProps = {
  visible: boolean
  /** The hardware back key, while the layer is up. Without it the key does nothing. */
  onBack?: () => void
  onShow?: () => void
  fade?: boolean
  testID?: string
  children: ReactNode
}
