import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Dialog } from '@/components/dialogs/Dialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { CONFIGS } from '@/core/config'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { WebPage } from '@/platform/WebPage'
import { captchaTokenOf } from '@/screens/signIn/portalLogin'

type Props = {
  isShow: boolean
  onClose: () => void
  /** The page may tell its success more than once, and without a token. */
  onCaptchSuccess: (token: string | null) => void
}

/** The captcha is a page of the contract host's, on the usual port of a secure site. */
const captchaPage = (width: number) => {
  const { protocol, hostname, origin } = new URL(CONFIGS.API_PREFIX_TEST)
  const host = protocol === 'https:' ? `https://${hostname}` : origin
  return `${host}/mobile-captcha?width=${Math.floor(width)}`
}

export const ModalVerifyCaptch = ({ isShow, onClose, onCaptchSuccess }: Props) => {
  const [width, setWidth] = useState(0)
  const [isLoading, setLoading] = useState(false)
  const follow = ({ url, loading }: { url: string; loading: boolean }) => {
    setLoading(loading)
    const token = captchaTokenOf(url)
    if (token !== undefined) onCaptchSuccess(token)
  }
  return (
    <Dialog isVisible={isShow} backdropOpacity={0.6} style={styles.card} testID="captcha">
      <View
        style={{ height: Math.floor(width / 2) + 70 }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {width > 0 && <WebPage source={{ uri: captchaPage(width) }} onNavigation={follow} />}
        {isLoading && <LoadingView />}
        <IconButton
          icon={Icons.CLOSE_X}
          tintColor={AppColors.color_FFFFFF}
          iconStyle={styles.cross}
          label={translate('common.close')}
          style={styles.close}
          onPress={onClose}
        />
      </View>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  close: {
    position: 'absolute',
    zIndex: 2,
    top: 8,
    left: 8,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  cross: { width: 14, height: 14 },
})
