/*
 * Shows its children in a transparent modal and, while that is visible, mounts a component without
 * output that takes the back key.
 */
import { Modal } from 'react-native'
import { useBackKey } from '@/platform/backKey'
import type { OverlayProps } from '@/platform/Overlay.types'

const BackKey = ({ onBack }: Pick<OverlayProps, 'onBack'>) => {
  useBackKey(() => {
    onBack?.()
    // Even without `onBack`, so that handlers registered earlier aren't asked.
    return true
  })
  return null
}

export const Overlay = ({ visible, onBack, onShow, fade, testID, children }: OverlayProps) => (
  <Modal transparent visible={visible} animationType={fade ? 'fade' : 'none'} onShow={onShow} testID={testID}>
    {visible && <BackKey onBack={onBack} />}
    {children}
  </Modal>
)
