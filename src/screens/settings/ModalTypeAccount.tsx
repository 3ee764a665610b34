/*
 * Offers the editions of `EDITION_NAMES` as radio rows in a sheet at the bottom and reports the
 * one tapped. It holds no state: the owner decides whether the sheet is visible and what a choice
 * does, while the mark follows `currentScopeType` in the login store. Tapping a row does not move
 * the mark by itself; it moves when the store changes.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity } from 'react-native'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { AppColors, EDITION_NAMES, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/**
 * The backdrop, the back button and the header close the sheet through `setIsVisible(false)`. A
 * choice calls only `changeMode`, so the owner has to close the sheet there, as `SettingsHeader`
 * does. The row of the current edition can be tapped too and reports its own number.
 */
type Props = { isVisible: boolean; setIsVisible: (isVisible: boolean) => void; changeMode: (scopeType: number) => void }

/** Moves the user to another edition. */
export const ModalTypeAccount = observer(({ isVisible, setIsVisible, changeMode }: Props) => {
  const { currentScopeType } = useStore().loginStore
  const close = () => setIsVisible(false)
  return (
    <Dialog
      isVisible={isVisible}
      place="bottom"
      onBackdropPress={close}
      onBackButtonPress={close}
      style={styles.sheet}
      testID="switch-edition"
    >
      <DialogHeader title={translate('setting.informationAccount')} onClose={close} />
      {Object.entries(EDITION_NAMES).map(([key, name]) => {
        // `Object.entries` gives keys as strings, and the strict comparison below needs a number:
        // '2' === 2 is false, which would leave each row unmarked.
        const scopeType = Number(key)
        // Decides the icon, its colour and the checked state for screen readers together, so they
        // cannot disagree. If no edition matches the store's value, no row is marked.
        const isChosen = scopeType === currentScopeType
        return (
          <TouchableOpacity
            key={key}
            style={styles.row}
            onPress={() => changeMode(scopeType)}
            accessibilityRole="radio"
            aria-checked={isChosen}
            testID={`switch-to-${scopeType}`}
          >
            <Image source={Icons.AVATAR} style={perfectSize(32, 32)} />
            <Text text={name} style={styles.name} />
            <MaterialIcons
              name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
              size={horizontalScale(20)}
              color={isChosen ? AppColors.primaryColor : AppColors.color_9CA1AA}
            />
          </TouchableOpacity>
        )
      })}
    </Dialog>
  )
})

/**
 * The sheet takes at least a third of the screen, 300 of 900, and may grow with its rows. The
 * value is worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  sheet: { minHeight: screenHeight / 3 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: verticalScale(12) },
  name: {
    flex: 1,
    marginLeft: horizontalScale(12),
    fontSize: responsiveFontSize(15),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
})
