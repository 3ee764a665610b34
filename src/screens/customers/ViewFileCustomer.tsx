/*
 * Shows the files of one customer or profile, with a dropdown to change between them. The
 * `customerFiles` store holds the list and the position; choosing goes through `setIndex`, and
 * `ShownFile` draws the result from the same store.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { DropdownButton } from '@/components/basics/buttonKit'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { ShownFile } from '@/screens/customers/ShownFile'

/** The files of a customer or of a profile, one at a time. */
export const ViewFileCustomer = observer(() => {
  const { text } = useEdition()
  const { customerFiles: viewer } = useStores()
  // `index` is a position in `files`, not an id. The dropdown's values are positions too, so
  // `index` can mark the current file and the chosen value can go to `setIndex` unchanged. A file
  // with an empty name is listed under the owner's name.
  const { kind, ownerName, index, files } = viewer.viewing
  const isProfile = kind === 'profile'
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={`${text(isProfile ? 'detailContract.profileCustomer' : 'detailContract.attachments')} ${ownerName}`}
      />
      <DropdownButton
        label={text(isProfile ? 'detailContract.profile' : 'listCustomerMenu.file')}
        placeholder={ownerName}
        value={index}
        options={files.map(({ fileName }, value) => ({ label: fileName || ownerName, value }))}
        onSelect={(chosen) => void viewer.setIndex(chosen)}
        containerStyle={styles.files}
        testID="choose-file"
      />
      <ShownFile />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  files: { paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(10) },
})
