/*
 * Shows the files attached to the contract in the detail store as a sheet at the bottom, or a line
 * of text when the list is empty. A tap on a row closes the sheet and moves to the attachment
 * screen, which gets the whole list and the place of the tapped file in it. The list is read while
 * drawing, inside an observer, so the sheet can follow the store.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/componentKit'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { FileRow } from '@/components/documents/FileRow'
import { texts } from '@/components/styles/texts'
import { RouterName } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { capitalizeFirst } from '@/core/text'

type Props = { isVisible: boolean; onClose: () => void }

/** Lists what is attached to the open contract, and opens one. */
export const AttachmentSheet = observer(({ isVisible, onClose }: Props) => {
  const { listFileAttach } = useStores().detail
  const navigation = useNavigation()
  const open = (initialIndex: number) => {
    // Whether the sheet is visible is the owner's state, so the owner is told first; navigating
    // alone would leave `isVisible` as it was.
    onClose()
    // The index counts within the very array that is passed along: the third row sends 2. Sorting
    // or filtering only the rows would open the wrong file.
    navigation.navigate(RouterName.VIEW_ATTACHMENT, { attachments: listFileAttach, initialIndex })
  }
  return (
    <Dialog isVisible={isVisible} onBackButtonPress={onClose} place="bottom" style={styles.sheet} testID="attachments">
      <DialogHeader title={capitalizeFirst(translate('detailContract.attachments'))} onClose={onClose} />
      {listFileAttach.length ? (
        <ScrollView style={styles.list}>
          {listFileAttach.map((file, index) => (
            <FileRow key={file.id} file={file} onPress={() => open(index)} />
          ))}
        </ScrollView>
      ) : (
        <Text tx="detailContract.noAttachment" style={styles.empty} />
      )}
      <DialogFooter style={styles.footer}>
        <FilledButton label={translate('common.close')} onPressed={onClose} />
      </DialogFooter>
    </Dialog>
  )
})

/**
 * The list may shrink but not grow, so a few files keep the sheet low, while many scroll inside
 * its limit of 80% and leave the footer in view.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '80%' },
  list: { flexShrink: 1, flexGrow: 0, marginVertical: verticalScale(12) },
  empty: { ...texts.empty, marginVertical: verticalScale(32), textAlign: 'center' },
  footer: { marginTop: 0 },
})
