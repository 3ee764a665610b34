/*
 * Draws the two file lists of a customer: attached papers, whose rows open and download at once,
 * and identity pictures, whose contents are fetched when their section is opened. Both report a
 * tap as a position in the list and leave the viewing to the caller, while downloads go straight
 * to the customerFiles store. For the pictures, the customer store holds the contents by id, and
 * Thumbnail turns the state of each into a spinner, an error text, a PDF icon or the picture
 * itself.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { getFileImage, isImageFileType, isPdfFile } from '@/core/fileTypes'
import { convertNumber } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { PICTURE_LABELS } from '@/screens/customers/FilesStep'
import { isPersonal } from '@/stores/customers/pictures'
import type { ViewedFile } from '@/stores/customers/ViewFileCustomer_Store'

/**
 * The index is the position in the whole list, so files that can't be opened still count.
 */
type Props = { onOpen: (index: number) => void }

/**
 * When inactive it is both greyed and disabled; it has no state of its own, so the caller decides
 * when there is something to download.
 */
const DownloadButton = ({ onPress, isActive = true }: { onPress: () => void; isActive?: boolean }) => (
  <IconButton
    icon={Icons.DOWNLOAD}
    tintColor={isActive ? AppColors.primaryColor : AppColors.color_text_disable}
    iconStyle={perfectSize(22, 22)}
    label={translate('listCustomerMenu.download')}
    disabled={!isActive}
    onPress={onPress}
    testID="download"
  />
)

type FilesProps = Props & {
  files: ViewedFile[]
  /** Key of the heading that says that there are none. */
  emptyTx?: string
  /** How many there are, as the heading writes it. */
  count?: number | string
}

/** The papers that belong to a customer, or to the user's own profile. */
export const AttachedFiles = observer(({ files, onOpen, emptyTx, count = convertNumber(files.length) }: FilesProps) => {
  const { customerFiles } = useStores()
  // Only an empty list together with emptyTx replaces the title, and then no count is passed. An
  // empty list without emptyTx keeps the attachment title and its count, by default the formatted
  // 0. The "no data" text in the body appears in both cases.
  const heading =
    emptyTx && !files.length
      ? { title: translate(emptyTx) }
      : { title: translate('listCustomerMenu.attachment'), count }
  return (
    <CollapsibleSection {...heading} style={styles.section} testID="customer-attachments">
      <View style={styles.rows}>
        {!files.length && <Text tx="shortenFunc.noData" style={texts.empty} />}
        {files.map((file, index) => (
          <View key={file.id} style={styles.row}>
            <TouchableOpacity
              style={styles.file}
              onPress={() => onOpen(index)}
              accessibilityRole="button"
              testID="customer-file"
            >
              <Image source={getFileImage(file.fileName)} resizeMode="contain" style={perfectSize(24, 29)} />
              <Text text={file.fileName ?? ''} numberOfLines={2} style={styles.name} />
            </TouchableOpacity>
            <DownloadButton onPress={() => void customerFiles.downloadFileCustomer(file)} />
          </View>
        ))}
      </View>
    </CollapsibleSection>
  )
})

/** The pictures of a customer's identity paper or licence, fetched when somebody wants to see them. */
export const IdentityPictures = observer(({ onOpen }: Props) => {
  const { customer: detail, customerFiles } = useStores()
  // Two lists run side by side here: the rows come from customerInfo.attachmentImages, but a
  // download takes identityFiles[index]. They must keep the same order and length, or a row would
  // download its neighbour's file. The contents in pictures are looked up by id instead.
  const { customerInfo, pictures, identityFiles } = detail
  const [isOpen, setOpen] = useState(false)
  // Nothing is fetched while the section is closed. Opening it asks for the pictures, and so does
  // a new customerInfo while it is open, for instance after a refresh; opening it a second time
  // asks again, too.
  useEffect(() => {
    if (isOpen) void detail.getAttachmentsImage()
  }, [detail, isOpen, customerInfo])
  // A known fileType puts its label before the name, as in "label: name"; an unknown one yields
  // false, which filter drops, leaving the name alone. Files that are neither image nor PDF get
  // that line only, without thumbnail or download. The other two buttons stay disabled until
  // pictures[id] has content.
  return (
    <CollapsibleSection
      title={translate(
        isPersonal(customerInfo.customerType)
          ? 'listCustomerMenu.personalCustomerProfile'
          : 'listCustomerMenu.businessCustomerProfile',
      )}
      onToggle={setOpen}
      style={styles.section}
      testID="customer-pictures"
    >
      <View style={styles.rows}>
        {!identityFiles.length && <Text tx="shortenFunc.noData" style={texts.empty} />}
        {(customerInfo.attachmentImages ?? []).map(({ id, fileName, fileType }, index) => (
          <View key={id} style={styles.picture}>
            <Text style={texts.body}>
              {[fileType in PICTURE_LABELS && translate(PICTURE_LABELS[fileType]), fileName].filter(Boolean).join(': ')}
            </Text>
            {(isImageFileType(fileName) || isPdfFile(fileName)) && (
              <View style={styles.row}>
                <TouchableOpacity
                  style={styles.thumbnail}
                  onPress={() => onOpen(index)}
                  disabled={!pictures[id]}
                  accessibilityRole="button"
                  accessibilityLabel={translate('viewFile.fullScreen')}
                  testID="customer-picture"
                >
                  <Thumbnail
                    content={pictures[id]}
                    isPdf={isPdfFile(fileName)}
                    onBroken={() => detail.failPicture(id)}
                  />
                </TouchableOpacity>
                <DownloadButton
                  isActive={!!pictures[id]}
                  onPress={() => void customerFiles.downloadFileCustomer(identityFiles[index])}
                />
              </View>
            )}
          </View>
        ))}
      </View>
    </CollapsibleSection>
  )
})

/**
 * The content has three states: undefined while it is awaited, null once it has failed, and a
 * string when it can be shown.
 */
type ThumbnailProps = { content?: string | null; isPdf: boolean; onBroken: () => void }

/**
 * The order of the tests matters: the waiting and failed states come first, so a PDF shows its
 * icon only once its content has arrived.
 */
const Thumbnail = ({ content, isPdf, onBroken }: ThumbnailProps) => {
  if (content === undefined) return <ActivityIndicator color={AppColors.primaryColor} />
  if (content === null) return <Text tx="viewFile.errorFile" style={styles.failed} />
  // An Image can't draw a PDF, so an icon stands in for it and the content isn't used as a source.
  if (isPdf) return <Image source={Pictures.icon_pdf} style={perfectSize(48, 48)} />
  // Content that arrives but can't be drawn is reported through onBroken, which ends in
  // detail.failPicture for this id. The picture has no size of its own and fills the thumbnail
  // box, which therefore needs its fixed height.
  return <Image source={{ uri: content }} resizeMode="contain" onError={onBroken} style={StyleSheet.absoluteFill} />
}

const styles = StyleSheet.create({
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rows: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(16) },
  file: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingVertical: verticalScale(8),
  },
  name: { ...texts.body, flex: 1 },
  picture: { gap: verticalScale(8), paddingVertical: verticalScale(8) },
  thumbnail: {
    flex: 1,
    height: verticalScale(130),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_E5E7EB,
    backgroundColor: AppColors.color_F9FAFB,
  },
  failed: { ...texts.detail, padding: horizontalScale(8), textAlign: 'center' },
})
