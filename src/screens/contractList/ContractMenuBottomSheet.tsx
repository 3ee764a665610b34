/*
 * Shows a dialog at the bottom of the screen with a title and one pressable line per entry. It
 * knows nothing of contracts: the caller supplies the entries with their actions and owns the
 * visibility. The backdrop, the back button, the header and a chosen entry all report through the
 * same `onClose`.
 */
import { Image, StyleSheet, TouchableOpacity, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

/**
 * `labelTx` doubles as the React key, so two entries of one menu must not share it. `textColor`
 * tints the icon as well as the label and falls back to the normal text colour.
 */
type MenuItem = { labelTx: string; icon?: ImageSourcePropType; textColor?: string; onPress: () => void }
/**
 * Without `menuItems` the dialog shows its header alone.
 */
type Props = { isVisible: boolean; onClose: () => void; titleTx?: string; menuItems?: MenuItem[] }

/** What can be done with a contract of a list. */
export const ContractMenuBottomSheet = ({
  isVisible,
  onClose,
  titleTx = 'listContract.selectFunction',
  menuItems = [],
}: Props) => (
  <Dialog
    isVisible={isVisible}
    place="bottom"
    backdropOpacity={0.5}
    onBackdropPress={onClose}
    onBackButtonPress={onClose}
    testID="contract-menu"
  >
    <DialogHeader title={translate(titleTx)} onClose={onClose} containerStyle={styles.header} />
    {menuItems.map(({ labelTx, icon, textColor = AppColors.text, onPress }) => (
      <TouchableOpacity
        key={labelTx}
        style={styles.entry}
        accessibilityRole="menuitem"
        onPress={() => {
          // The action runs first, so it still finds whatever the caller resets in `onClose`. It
          // isn't awaited: an asynchronous one goes on while the menu closes.
          onPress()
          onClose()
        }}
      >
        {icon && <Image source={icon} resizeMode="contain" tintColor={textColor} style={styles.icon} />}
        <Text tx={labelTx} style={[styles.label, { color: textColor }]} />
      </TouchableOpacity>
    ))}
  </Dialog>
)

const styles = StyleSheet.create({
  header: { marginBottom: verticalScale(8) },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    minHeight: verticalScale(48),
  },
  icon: perfectSize(20, 20),
  label: { ...texts.body, flex: 1 },
})
