/*
 * Offers the kinds of signing method as a list of radio rows in a dialog. The list store supplies
 * the kinds and holds the current choice; a tap closes the dialog and gives the store its new
 * filter. The dialog has no visible flag of its own, so onClose has to make the owner stop drawing
 * it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'

type Props = { list: SigningMethodList; onClose: () => void }

/** Chooses the kind of signing method to list. It is there while its owner draws it. */
export const ListSignatureFilter = ({ list, onClose }: Props) => (
  <Dialog isVisible backdropOpacity={0.5} onBackdropPress={onClose} onBackButtonPress={onClose} testID="method-filter">
    {list.kinds.map(({ name, typeCertificate }) => {
      // An empty typeCertificate stands for no restriction and becomes an empty array, not an
      // array holding an empty string.
      const kinds = typeCertificate === '' ? [] : [typeCertificate]
      // Comparing first elements covers the unrestricted case too: [] against [] compares
      // undefined with undefined and is chosen, while ['A'] against [] is not.
      const isChosen = kinds[0] === list.typeCertificate[0]
      return (
        <TouchableOpacity
          key={name}
          style={styles.row}
          onPress={() => {
            // The dialog closes without waiting for the store, whose promise is dropped. Tapping
            // the kind already chosen sets it again.
            onClose()
            void list.setTypeCertificate(kinds)
          }}
          accessibilityRole="radio"
          aria-checked={isChosen}
        >
          <View style={perfectSize(20, 20)}>
            {isChosen && <MaterialIcons name="check" size={horizontalScale(20)} color={AppColors.primaryColor} />}
          </View>
          <Text tx={`listSigningMethod.${name}`} style={styles.text} />
        </TouchableOpacity>
      )
    })}
  </Dialog>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingVertical: verticalScale(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
  text: { ...texts.body, flex: 1 },
})
