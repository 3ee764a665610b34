import { Modal } from 'react-native'
import type { OverlayProps } from '@/platform/Overlay.types'

/** A transparent layer over everything that the app shows. */
export const Overlay = ({ visible, onBack, onShow, fade, testID, children }: OverlayProps) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={visible}
    animationType={fade ? 'fade' : 'none'}
    onRequestClose={onBack}
    onShow={onShow}
    testID={testID}
  >
    {children}
  </Modal>
)
