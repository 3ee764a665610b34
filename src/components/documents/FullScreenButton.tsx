/*
 * Draws an icon button in the upper right corner of its parent; a tap goes to the full document
 * screen with the path of the file.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { AppColors, RouterName } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/** Floats over a PDF file on the phone and opens it over the whole screen. */
export const FullScreenButton = ({ filePath }: { filePath: string }) => {
  const navigation = useNavigation()
  // The route parameter is named `base64Data`, yet what goes in here is `filePath`, unchanged.
  return (
    <IconButton
      icon={Icons.EXPAND}
      iconStyle={perfectSize(24, 24)}
      label={translate('viewFile.fullScreen')}
      style={styles.button}
      onPress={() => navigation.navigate(RouterName.VIEW_FULL_DOCUMENT, { base64Data: filePath })}
      testID="full-screen"
    />
  )
}

/**
 * The absolute position takes no room from the file, and `zIndex` keeps the button above its
 * siblings, whatever their order.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 10,
    right: 10,
    zIndex: 1,
    padding: 6,
    borderRadius: 8,
    backgroundColor: AppColors.color_FFFFFF_70,
  },
})
