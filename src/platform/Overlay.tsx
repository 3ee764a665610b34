import { useLayoutEffect, type ReactNode } from 'react'
import { Modal, View } from 'react-native'
import { layerOpened } from '@/platform/layers'
import { TapShield } from '@/platform/TapShield'

type Props = {
  visible: boolean
  /** The hardware back key, while the layer is up. Without it the key does nothing. */
  onBack?: () => void
  onShow?: () => void
  fade?: boolean
  testID?: string
  children: ReactNode
}

/**
 * A transparent layer over everything that the app shows. A browser piles layers up in the order in which they were
 * mounted: each has to be mounted when it opens, or it would open below the others.
 */
export const Overlay = ({ visible, ...layer }: Props) => visible && <Layer {...layer} />

const Layer = ({ onBack, onShow, fade, testID, children }: Omit<Props, 'visible'>) => {
  useLayoutEffect(() => layerOpened(), [])
  return (
    <Modal
      transparent
      statusBarTranslucent
      visible
      animationType={fade ? 'fade' : 'none'}
      onRequestClose={onBack}
      onShow={onShow}
      testID={testID}
    >
      {/* A browser moves the focus to the first thing that takes it. On the first choice it would look like a mark. */}
      <View tabIndex={-1} />
      {children}
      <TapShield />
    </Modal>
  )
}
