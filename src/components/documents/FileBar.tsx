/*
 * Lays out a row with a dropdown of files and up to three icon buttons, each drawn only if its
 * prop is given. Choosing a file, the attachments and the full screen are left to the owner
 * through callbacks. The direction of the pages is different: it lives in the detail store, where
 * `FileViewer` reads the same flag, so the button here turns the pages there without the owner
 * passing anything on.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { DropdownButton, type Option } from '@/components/basics/buttonKit'
import { IconButton } from '@/components/basics/IconButton'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  /**
   * An empty name counts as none, and the prompt to choose a file takes its place.
   */
  fileName?: string
  fileOptions?: Option<number>[]
  /**
   * The bar keeps no selection of its own: the owner takes the index from `onSelectFile` and
   * passes it back in here.
   */
  selectedFileIndex?: number
  onSelectFile?: (index: number) => void
  /** Pages can be turned sideways or downwards. */
  hasPages?: boolean
  /** These two have a button when they are given. */
  onPressAttachment?: () => void
  onPressViewFullScreen?: () => void
}

/**
 * The props are spread last, so a `style` or `iconStyle` given by a caller replaces the one set
 * here as a whole and is not merged with it.
 */
const BarButton = (props: ComponentProps<typeof IconButton>) => (
  <IconButton style={styles.button} iconStyle={styles.icon} {...props} />
)

/** Stands above a file: chooses another one, and how its pages are shown. */
export const FileBar = observer(({ fileName, fileOptions, selectedFileIndex, onSelectFile, ...props }: Props) => {
  // The toggle is taken off the store and handed to the button as a bare function, so it has to
  // work without being called as a method of the store.
  const { isViewPdfVertical, toggleViewPdfOrientation } = useStores().detail
  return (
    <View style={styles.bar}>
      <DropdownButton
        placeholder={fileName || translate('viewFile.chooseFile')}
        value={selectedFileIndex}
        options={fileOptions}
        onSelect={onSelectFile}
        containerStyle={styles.files}
        dropdownContainerStyle={styles.field}
        testID="choose-file"
      />
      {props.hasPages && (
        <BarButton
          icon={isViewPdfVertical ? Icons.HAND_CLICK : Icons.HAND_CLICK_HORIZONTAL}
          label={translate('viewFile.turnPages')}
          onPress={toggleViewPdfOrientation}
          testID="turn-pages"
        />
      )}
      {props.onPressAttachment && (
        <BarButton
          icon={Icons.ATTACHMENT}
          label={translate('detailContract.attachments')}
          onPress={props.onPressAttachment}
          testID="attachments"
        />
      )}
      {props.onPressViewFullScreen && (
        <BarButton
          icon={Icons.EXPAND}
          label={translate('viewFile.fullScreen')}
          onPress={props.onPressViewFullScreen}
          testID="full-screen"
        />
      )}
    </View>
  )
})

/**
 * The dropdown takes the width that the buttons leave. Buttons and field share one height, and the
 * buttons use `verticalScale` for their width too: with `horizontalScale` they would not stay
 * square on every screen.
 */
const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  files: { flex: 1 },
  field: { height: verticalScale(36) },
  button: {
    width: verticalScale(36),
    height: verticalScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(12),
    borderWidth: 1,
    borderColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
  icon: perfectSize(20, 20),
})
