/*
 * Shows the contract's attachments and lets the user add, open and delete them or set who may see
 * them. The list lives in the editor store: deleting a file or changing its access writes a new
 * array there, and the observer redraws. A picked file travels from the source menu through
 * `pickAttachment` to `add`, which attaches it or first asks about a repeated name. One piece of
 * local state holds the pending question, so the confirm dialog and the access sheet are never
 * open together.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { SelectSheet } from '@/components/forms/SelectSheet'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import { AppColors, RouterName } from '@/core/constants'
import { afterDialog, busy } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import { Access, attach, openAttachment, pickAttachment } from '@/stores/contractEditor/attachments'
import { MB } from '@/stores/contractEditor/limits'
import type { Attachment } from '@/stores/contractEditor/types'

/** Files that go with the contract, and who may see each of them. */
export const AttachmentsSection = observer(() => {
  const { editContractStrore: editor } = useStore()
  const navigation = useNavigation()
  const { attachments } = editor
  // `about` decides which dialog shows, and `file` is what the answer applies to; undefined means
  // that no question is open. For 'deletion' and 'access' the file is an entry of the list, for
  // 'duplicate' it is the picked file that has not been attached yet.
  const [asked, setAsked] = useState<{ about: 'deletion' | 'access' | 'duplicate'; file: Attachment }>()
  const close = () => setAsked(undefined)

  const add = (file: Attachment) => {
    // Names are compared exactly, case included: "a.pdf" clashes with "a.pdf" but not with
    // "A.pdf". A clash only stores the file in the question, so it is attached when the user
    // agrees and dropped otherwise.
    if (attachments.some(({ name }) => name === file.name)) setAsked({ about: 'duplicate', file })
    else attach(editor, file)
  }
  const show = async (file: Attachment) => {
    const opened = await openAttachment(editor, file)
    // Opening takes time, and the user may have moved on meanwhile. Without the focus check the
    // viewer would appear on top of whatever screen is shown by then.
    if (!opened || !navigation.isFocused()) return
    navigation.navigate(RouterName.VIEW_FULL_DOCUMENT, { base64Data: opened.path, isImage: opened.isImage })
  }
  const agree = () => {
    // One confirm button serves both questions, so the answer has to look at `about` again.
    // Deletion compares objects rather than names, because two entries may bear the same name and
    // just the chosen one has to go.
    if (asked?.about === 'duplicate') attach(editor, asked.file)
    else editor.set({ attachments: attachments.filter((it) => it !== asked?.file) })
    close()
  }
  // Cancelling clears the question and nothing else, so a file up for deletion stays. Setting the
  // access copies the chosen entry with its new `allow` and keeps the other entries as they are.
  return (
    <>
      <UploadFile onTapUpload={add} />
      {attachments.map((file) => (
        <AttachmentsItem
          key={file.id ?? file.uri}
          item={file}
          handlePress={() => void show(file)}
          settingAttach={() => setAsked({ about: 'access', file })}
          deleteFile={() => setAsked({ about: 'deletion', file })}
        />
      ))}
      <ConfirmDialog
        isVisible={asked?.about === 'deletion' || asked?.about === 'duplicate'}
        title={translate('listCustomerMenu.confirm')}
        message={
          asked?.about === 'duplicate'
            ? `${translate('listCustomerMenu.duplicateFile')}\n• ${asked.file.name}`
            : translate('addCustomer.deleteAttachment')
        }
        cancelText={translate(asked?.about === 'duplicate' ? 'common.skip' : 'alert.cancel')}
        confirmText={translate('alert.OK')}
        onCancel={close}
        onDismiss={close}
        onConfirm={agree}
        testID="attachment-question"
      />
      {asked?.about === 'access' && (
        <SelectSheet
          title={translate('editContract.titleSettingAttachment')}
          options={[
            { id: Access.INTERNAL, label: translate('editContract.attachmentInternal') },
            { id: Access.EXTERNAL, label: translate('editContract.attachmentExternal') },
          ]}
          selected={asked.file.allow ?? Access.INTERNAL}
          onSelect={({ id: allow }) =>
            editor.set({ attachments: attachments.map((it) => (it === asked.file ? { ...it, allow } : it)) })
          }
          onClose={close}
        />
      )}
    </>
  )
})

/**
 * The order here is the order of the menu. `as const` keeps each `source` a literal, from which
 * `pick` derives the type of its argument.
 */
const SOURCES = [
  { source: 'camera', labelTx: 'addCustomer.takeAPhoto', icon: Pictures.icon_camera },
  { source: 'library', labelTx: 'detailSigningMethod.collection', icon: Icons.ADD_NEW_IMAGE },
  { source: 'document', labelTx: 'detailSigningMethod.documentUpload', icon: Icons.ATTACHMENT },
] as const

/**
 * Just the text of the hint: it is not handed to `pickAttachment`, so a change here does not alter
 * what can be picked.
 */
const TYPES = '.png, .jpg, .jpeg, .pdf, .bmp, .doc, .docx, .rtf, .xlsx, .xls, .msg, .eml'

const UploadFile = observer(({ onTapUpload }: { onTapUpload: (file: Attachment) => void }) => {
  const { editContractStrore: editor } = useStore()
  const [isChoosing, setChoosing] = useState(false)
  // While there is no limit, or it is zero, the hint shows a general text instead of a number. A
  // limit of 10 * MB reads "≤ 10MB", and 10.4 * MB is rounded to the same.
  const largest = editor.limits?.maxPerAttachFile
  const pick = async (source: (typeof SOURCES)[number]['source']) => {
    // The menu discards the promise of `pick`, so a failure has to be caught and told here or it
    // would end as an unhandled rejection.
    try {
      // The sheet closes before the system's picker opens.
      await afterDialog()
      // Reading it takes a while, in which the contract would be saved without it.
      const file = await busy(() => pickAttachment(editor, source))
      // An empty result adds nothing. The question of a repeated name is left to the parent, which
      // knows the list.
      if (file) onTapUpload(file)
    } catch (error) {
      await tellFailure(error, 'Attaching a file')
    }
  }
  return (
    <>
      <TouchableOpacity
        style={styles.upload}
        onPress={() => setChoosing(true)}
        accessibilityRole="button"
        testID="attach"
      >
        <Text tx="listCustomerMenu.attachment" style={texts.heading} />
        <Text style={styles.hint}>
          {`(${translate('listCustomerMenu.accept').trim()} `}
          <Text text={TYPES} style={texts.strong} />
          {`, ${translate('listCustomerMenu.sizeFile')}${translate('listCustomerMenu.sizeFile2')}`}
          <Text
            text={` ${largest ? `≤ ${Math.round(largest / MB)}MB` : translate('listCustomerMenu.outSize')}`}
            style={texts.strong}
          />
          {')'}
        </Text>
      </TouchableOpacity>
      <ContractMenuBottomSheet
        isVisible={isChoosing}
        onClose={() => setChoosing(false)}
        titleTx="addCustomer.uploadFile"
        menuItems={SOURCES.map(({ source, ...entry }) => ({ ...entry, onPress: () => void pick(source) }))}
      />
    </>
  )
})

type ItemProps = { item: Attachment } & Record<'handlePress' | 'settingAttach' | 'deleteFile', () => void>

/**
 * This is not an observer, so it would not notice a change made inside `item`. It redraws because
 * the parent does, with a fresh copy of the file whose access changed.
 */
const AttachmentsItem = ({ item, handlePress, settingAttach, deleteFile }: ItemProps) => {
  // A file without `allow` counts as internal, which agrees with the preselected option of the
  // access sheet.
  const isExternal = item.allow === Access.EXTERNAL
  // The size is in decimal megabytes with two digits: 2,500,000 bytes read "2.50 MB", and 4,000
  // bytes read "0.00 MB".
  return (
    <View style={styles.row} testID="attachment">
      <TouchableOpacity style={styles.fill} onPress={handlePress} accessibilityRole="link">
        <Text text={item.name} style={texts.heading} />
      </TouchableOpacity>
      <Text text={`${(item.size / 1_000_000).toFixed(2)} MB`} style={texts.detail} />
      <IconButton
        icon={isExternal ? Icons.IC_EXTERNAL : Icons.IC_INTERNAL}
        iconStyle={styles.icon}
        label={translate(isExternal ? 'editContract.attachmentExternal' : 'editContract.attachmentInternal')}
        onPress={settingAttach}
        testID="attachment-access"
      />
      <IconButton
        icon={Icons.TRASH}
        iconStyle={styles.icon}
        label={translate('editContract.delete')}
        onPress={deleteFile}
        testID="delete-attachment"
      />
    </View>
  )
}

/**
 * `fill` gives the name all the width that is left, which keeps the size and both buttons at the
 * end of the row.
 */
const styles = StyleSheet.create({
  upload: {
    gap: verticalScale(4),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: AppColors.color_9CA1AA,
  },
  hint: { ...texts.detail, fontStyle: 'italic' },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  fill: { flex: 1 },
  icon: perfectSize(20, 20),
})
