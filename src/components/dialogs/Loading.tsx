import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { globalLoading } from '@/core/dialogs'
import { Overlay } from '@/platform/Overlay'

const Spinner = () => <ActivityIndicator size="large" color={AppColors.color_FFFFFF} testID="busy" />

/** Covers its parent while a screen's own work runs. */
export const LoadingView = () => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    <Spinner />
  </View>
)

/** The same over the whole screen. It has no way out: only `isShow` ends it. */
export const ModalLoading = ({ isShow }: { isShow: boolean }) => (
  <Overlay visible={isShow}>
    <LoadingView />
  </Overlay>
)

/** The app's one busy overlay, see `busy`. */
export const GlobalLoading = observer(() => <ModalLoading isShow={globalLoading.isShown} />)

const styles = StyleSheet.create({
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
