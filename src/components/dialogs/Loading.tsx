import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { globalLoading } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { Overlay } from '@/platform/Overlay'

const Spinner = () => <ActivityIndicator size="large" color={AppColors.color_FFFFFF} testID="busy" />

/** Covers its parent while a screen's own work runs. `name` tells what the user waits for. */
export const LoadingView = ({ name }: { name?: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    {name ? (
      <View style={styles.box}>
        <Spinner />
        <Text text={`${translate('popUp.process')} ${name.toLowerCase()}!`} style={styles.text} />
      </View>
    ) : (
      <Spinner />
    )}
  </View>
)

/** The same over the whole screen. It has no way out: only `isShow` ends it. */
export const ModalLoading = ({ isShow, name }: { isShow: boolean; name?: string }) => (
  <Overlay visible={isShow}>
    <LoadingView name={name} />
  </Overlay>
)

/** The app's one busy overlay, see `busy`. */
export const GlobalLoading = observer(() => (
  <Overlay visible={globalLoading.isShown}>
    {globalLoading.isPause ? <View style={styles.pause} /> : <LoadingView name={globalLoading.name} />}
  </Overlay>
))

const styles = StyleSheet.create({
  /** The backdrop of the dialogs before and after. */
  pause: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  layer: { alignItems: 'center', justifyContent: 'center', zIndex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: {
    width: 225,
    height: 140,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.black,
  },
  text: {
    marginTop: 12,
    textAlign: 'center',
    fontSize: 14,
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_FFFFFF,
  },
})
