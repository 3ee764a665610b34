/*
 * Draws a bottom sheet for one partner: two permissions to pick from, then a row that removes the
 * partner. It only reports presses. Neither `onSelect` nor `onDelete` is followed by `onClose`, so
 * the owner must lower `visible` if the sheet should go after a choice; a tap outside and the back
 * key do call `onClose`.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { AppColors, ExternalPartnerPermission } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  name: string
  visible: boolean
  onClose: () => void
  /**
   * Undefined leaves both options unchecked.
   */
  selected?: ExternalPartnerPermission
  /**
   * Called also when the permission that is already selected is pressed, so the owner must accept
   * the same value again.
   */
  onSelect: (permission: ExternalPartnerPermission) => void
  onDelete: () => void
}

/**
 * The rows appear in this order. `permission` is also the React key, so each value may stand here
 * only once.
 */
const OPTIONS = [
  { permission: ExternalPartnerPermission.FILE, tx: 'editContract.viewContractFile' },
  { permission: ExternalPartnerPermission.FULL, tx: 'editContract.viewDetail' },
]

/** What can be done about a partner with whom a contract is shared: another permission, or none at all. */
export const ModalCustomAction = ({ name, visible, onClose, selected, onSelect, onDelete }: Props) => (
  <Dialog isVisible={visible} place="bottom" onBackdropPress={onClose} onBackButtonPress={onClose} testID="share-menu">
    <Text text={name} style={styles.name} />
    <View style={styles.divider} />
    {OPTIONS.map(({ permission, tx }) => {
      // The box for the check mark is drawn in either case, so the texts stay in line whether or
      // not a row is selected. The picture of the delete row has the same style and lines up with
      // them.
      const isSelected = permission === selected
      return (
        <TouchableOpacity
          key={permission}
          style={[styles.row, isSelected && styles.selected]}
          onPress={() => onSelect(permission)}
          accessibilityRole="radio"
          aria-checked={isSelected}
        >
          <View style={styles.icon}>
            {isSelected && <MaterialIcons name="check" size={horizontalScale(20)} color={AppColors.primaryColor} />}
          </View>
          <Text tx={tx} style={styles.text} />
        </TouchableOpacity>
      )
    })}
    <View style={styles.divider} />
    <TouchableOpacity style={styles.row} onPress={onDelete} accessibilityRole="button">
      <Image source={Pictures.ic_close_menu} resizeMode="contain" style={styles.icon} />
      <Text tx="editContract.delete" style={styles.text} />
    </TouchableOpacity>
  </Dialog>
)

const styles = StyleSheet.create({
  name: texts.heading,
  divider: { height: 1, marginVertical: verticalScale(8), backgroundColor: AppColors.color_E5E7EB },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(8),
    paddingVertical: verticalScale(12),
    borderRadius: 8,
  },
  selected: { backgroundColor: AppColors.COLOR_FEF3F2 },
  icon: perfectSize(20, 20),
  text: { ...texts.body, flex: 1 },
})
