/*
 * Collects a text and picked files and sends them as one comment, as an answer if a comment is
 * being replied to. Each file is checked when it is picked, against the limits held in the store,
 * so a refused one never joins the message. Text and files are local state and are cleared after
 * the store reports success. The reply belongs to the parent, which is asked through a callback to
 * end it.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { RemoveButton } from '@/components/basics/RemoveButton'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { isAttachmentType } from '@/core/fileTypes'
import { formatData } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastError } from '@/core/toasts'
import { pickDocument } from '@/platform/pickDocument'
import type { PickedFile } from '@/platform/pickedFile.types'
import { quoteOf } from '@/screens/contractDetail/chat/quote'
import { useOnePress } from '@/screens/signing/useOnePress'
import type { Comment } from '@/stores/contractDetail/types'
import { draftBegun } from '@/stores/shared/gate'

/**
 * The limits as the store holds them. An undefined one means that there is no such limit.
 */
type Limits = { negotiateMaxFile?: number; negotiateMaxCapacity?: number }

/**
 * A file of unknown size counts as 0.
 */
const sizeOf = (files: PickedFile[]) => files.reduce((total, { size }) => total + (size || 0), 0)

/** Why a file can't go with the message; nothing when it can. */
const refusalOf = (file: PickedFile, files: PickedFile[], { negotiateMaxCapacity: capacity }: Limits) => {
  // The kind is checked before the size, so a file that is both empty and of a wrong kind is
  // reported for its kind.
  if (!isAttachmentType(file.name)) return translate('addCustomer.fileNotAllow') + file.name
  // Covers a missing size as well as 0, so what passes here always adds to the total below.
  if (!file.size) return translate('detailContract.fileEmpty')
  // The total may reach the capacity but not pass it: with a capacity of 10 and files of 4 and 3,
  // another of 3 is taken and one of 4 is refused.
  if (capacity !== undefined && sizeOf([...files, file]) > capacity)
    return translate('detailContract.totalFileCannotExcced', { capacity: formatData(capacity) })
  return undefined
}

type Props = {
  /** The comment that is being answered. */
  replyData?: Comment
  /**
   * Called when the user closes the reply and after a message was sent. The parent then has to
   * drop replyData, or the next message would answer the same comment.
   */
  onEndReply: () => void
}

/** Writes a message, with files. What the service did not take stays here. */
export const MessageInput = observer(({ replyData, onEndReply }: Props) => {
  const { detailContractStore: detail } = useStore()
  const [text, setText] = useState('')
  const [files, setFiles] = useState<PickedFile[]>([])
  // Blanks alone are no message, but files without a text are. The text itself is sent untrimmed.
  const canSend = !!text.trim() || files.length > 0
  // Depends on whether there is a draft and not on its text, so further typing doesn't begin
  // another one. What draftBegun returns is the cleanup, which runs when the draft is emptied or
  // sent, and when the input goes away.
  useEffect(() => (canSend ? draftBegun() : undefined), [canSend])

  const pick = async () => {
    // The count is checked before the picker opens, so nobody chooses a file in vain: with a limit
    // of 3, two files let the picker open and three bring the message.
    const { negotiateMaxFile: most } = detail
    if (most !== undefined && files.length >= most)
      return showToastError(translate('detailContract.youHaveUploadMaximumOfFile', { file: most }))
    // A picker that fails is treated like one that gave nothing: the list stays as it was, without
    // a message.
    const [file] = await pickDocument().catch(() => [])
    if (!file) return
    const refusal = refusalOf(file, files, detail)
    // As it is: it may name the file.
    if (refusal) showToastError(refusal, false)
    else setFiles([...files, file])
  }
  // The send button stays pressable and just changes its colour, so an empty message has to be
  // stopped in here.
  const send = useOnePress(async () => {
    // Waits for the store before anything is cleared. On a falsy result the text, the files and
    // the reply stay, ready for another try. Without a reply the id is undefined.
    if (!canSend || !(await detail.sendComment(text, files, replyData?.id))) return
    setText('')
    setFiles([])
    onEndReply()
  }, 'Comment')
  return (
    <View style={styles.container}>
      {replyData && <ReplyContext comment={replyData} onClose={onEndReply} />}
      <View style={styles.row}>
        <IconButton
          icon={Icons.ATTACHMENT}
          tintColor={AppColors.color_6B7280}
          iconStyle={perfectSize(22, 22)}
          style={styles.mark}
          label={translate('addCustomer.uploadFile')}
          onPress={pick}
          testID="attach"
        />
        <View style={styles.message}>
          {files.length > 0 && (
            <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.files}>
              {files.map((file) => (
                <AttachmentItem
                  key={file.uri}
                  name={file.name}
                  onRemove={() => setFiles(files.filter((it) => it !== file))}
                />
              ))}
            </ScrollView>
          )}
          <TextInput
            multiline
            maxLength={1000}
            value={text}
            onChangeText={setText}
            placeholder={translate('detailContract.typingMessageHere')}
            placeholderTextColor={AppColors.textQuiet}
            style={styles.input}
            testID="message"
          />
        </View>
        <IconButton
          icon={Icons.SEND_LINK}
          tintColor={canSend ? AppColors.primaryColor : AppColors.color_text_disable}
          iconStyle={perfectSize(22, 22)}
          style={styles.mark}
          label={translate('listCustomerMenu.send')}
          onPress={send}
          testID="send"
        />
      </View>
    </View>
  )
})

/**
 * The name is nested in the first text, so the label and the name share one line and are cut off
 * together when it is too long.
 */
const ReplyContext = ({ comment, onClose }: { comment: Comment; onClose: () => void }) => (
  <View style={styles.reply} testID="reply">
    <View style={styles.replyTexts}>
      <Text numberOfLines={1} style={styles.replyText}>
        {`[${translate('common.reply')}] `}
        <Text text={comment.nameDisplay} style={styles.replyName} />
      </Text>
      <Text text={quoteOf(comment)} numberOfLines={1} style={styles.replyText} />
    </View>
    <IconButton
      icon={Icons.ICON_X}
      tintColor={AppColors.color_6B7280}
      iconStyle={perfectSize(12, 12)}
      label={translate('common.close')}
      onPress={onClose}
      testID="end-reply"
    />
  </View>
)

/**
 * The name may take two lines and shrinks within the card, which leaves the remove button its
 * room.
 */
const AttachmentItem = ({ name, onRemove }: { name: string; onRemove: () => void }) => (
  <View style={styles.file} testID="picked-file">
    <Image source={Pictures.ic_doc} style={perfectSize(18, 20)} />
    <Text text={name} numberOfLines={2} style={styles.fileName} />
    <RemoveButton onPress={onRemove} />
  </View>
)

/**
 * Stands outside the styles because two of them use it, and an entry can't refer to another while
 * the object is being built.
 */
const small = { ...texts.detail, color: AppColors.textSoft }

const styles = StyleSheet.create({
  container: { paddingTop: verticalScale(8), borderTopWidth: 1, borderTopColor: AppColors.color_F0F1F2 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: horizontalScale(10) },
  // Beside the last line of the text.
  mark: { marginBottom: 10 },
  message: { flex: 1, gap: verticalScale(6) },
  input: {
    ...texts.field,
    minHeight: 44,
    maxHeight: 84,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: AppColors.color_F0F1F2,
  },
  files: { gap: horizontalScale(8) },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(6),
    maxWidth: horizontalScale(180),
    padding: horizontalScale(8),
    borderRadius: 8,
    backgroundColor: AppColors.color_F0F1F2,
  },
  fileName: { ...small, flexShrink: 1 },
  reply: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    marginBottom: verticalScale(8),
    paddingLeft: horizontalScale(8),
    borderLeftWidth: 2,
    borderLeftColor: AppColors.primaryColor,
  },
  replyTexts: { flex: 1 },
  replyText: small,
  replyName: { fontFamily: FontText.ROBOTO_MEDIUM },
})
