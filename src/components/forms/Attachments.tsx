/*
 * Lists the files attached to a record in a collapsible section, with a row for adding one and a
 * delete button on each file. The list belongs to the owner: this component calls back and draws
 * whatever `attachments` holds next. Its one piece of state is the position awaiting an answer,
 * set by a delete button and cleared by cancelling, dismissing or confirming. `deleteAttachment`
 * is therefore reached only through the dialog.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableHighlight, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { AppColors, FontText } from '@/core/constants'
import { isImageFileType } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { Pictures } from '@/core/pictures'
import { screenWidth } from '@/core/scaling'

type Props = {
  /** `name` is that of a file just picked, `fileName` that of one the service holds. */
  attachments?: { name?: string; fileName?: string }[]
  /**
   * Goes straight to `onPress`, so at run time it is called with the press event; a function with
   * an optional first parameter would receive that event.
   */
  uploadFileAttachment: () => void
  /**
   * `position` is the zero-based index in `attachments` as last drawn.
   */
  deleteAttachment: (position: number) => void
}

/** The documents attached to a record: adds files, and removes one after a question. */
export const Attachments = observer(({ attachments = [], uploadFileAttachment, deleteAttachment }: Props) => {
  // Undefined means no question is open. The first file has position 0, so tests must compare with
  // undefined and not rely on truthiness.
  const [toDelete, setToDelete] = useState<number>()
  const close = () => setToDelete(undefined)
  return (
    <CollapsibleSection
      title={translate('listCustomerMenu.attachment')}
      openAtStart
      style={styles.section}
      testID="attachments"
    >
      <TouchableOpacity style={[styles.line, styles.upload]} onPress={uploadFileAttachment} accessibilityRole="button">
        <Image source={Pictures.uploadEditCustomer} style={styles.action} />
        <Text tx="addCustomer.uploadFile" style={styles.text} />
      </TouchableOpacity>
      {attachments.map(({ name, fileName }, position) => (
        <View key={position} style={styles.row}>
          <TouchableHighlight underlayColor={AppColors.color_selected} style={styles.file}>
            <View style={styles.line}>
              <Image
                source={isImageFileType(name || fileName) ? Pictures.imageFill : Pictures.ic_doc}
                style={styles.type}
              />
              <Text text={name || fileName || ''} style={styles.text} />
            </View>
          </TouchableHighlight>
          <IconButton
            icon={Pictures.deleteCustomer}
            iconStyle={styles.action}
            label={translate('listCustomerMenu.delete')}
            style={styles.delete}
            onPress={() => setToDelete(position)}
            testID={`delete-attachment-${position}`}
          />
        </View>
      ))}
      <ConfirmDialog
        isVisible={toDelete !== undefined}
        title={translate('listCustomerMenu.confirm')}
        message={translate('addCustomer.deleteAttachment')}
        cancelText={translate('alert.cancel')}
        confirmText={translate('alert.OK')}
        onCancel={close}
        onDismiss={close}
        onConfirm={() => {
          // The dialog shows only while a position is set; the test also narrows the type from
          // `number | undefined` to `number`.
          if (toDelete !== undefined) deleteAttachment(toDelete)
          // Drops the position with the removal, since it would then point at another file: once 1
          // is taken out of a, b, c, position 1 is c.
          close()
        }}
      />
    </CollapsibleSection>
  )
})

/**
 * `file` leaves 85 of the screen's width free, 50 of which the delete button takes.
 */
const styles = StyleSheet.create({
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  line: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  upload: { minHeight: 50 },
  row: { flexDirection: 'row', alignItems: 'center' },
  file: { width: screenWidth - 85, paddingVertical: 15 },
  type: { width: 31, height: 36 },
  action: { width: 25, height: 25 },
  text: { flex: 1, marginLeft: 10, fontSize: 14, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
  delete: { width: 50, alignItems: 'center' },
})
