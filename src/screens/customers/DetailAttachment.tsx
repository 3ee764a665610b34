/*
 * Shows a single file whose content is passed along in the route as base64, for files that are
 * still being entered. Two small screens unpack their parameters and share InMemoryFile, which
 * turns the content into a data URL and offers a retry if it can't be shown.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { SingleFile } from '@/components/documents/SingleFile'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { isPdfFile } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { dataUrl } from '@/stores/customers/pictures'

type Props = { title: string; fileName?: string; base64?: string }

/**
 * The file name does more than label the screen: it decides between PDF and picture, and dataUrl
 * needs it as well. A missing name or content becomes an empty string.
 */
const InMemoryFile = ({ title, fileName = '', base64 = '' }: Props) => {
  const navigation = useNavigation()
  // Retrying only resets this flag, which mounts SingleFile afresh with the same content; nothing
  // is fetched.
  const [isBroken, setBroken] = useState(false)
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} onBackPress={navigation.goBack} />
      <Text text={fileName} numberOfLines={3} style={styles.name} />
      {isBroken ? (
        <RetryView messageTx="viewFile.errorFile" onRetry={() => setBroken(false)} />
      ) : (
        <SingleFile uri={dataUrl(base64, fileName)} isPicture={!isPdfFile(fileName)} onBroken={() => setBroken(true)} />
      )}
    </View>
  )
}

/** A picture of an identity paper or a licence that is being entered. */
export const DetailAttachmentPdf = () => {
  // The file lies under data here, whereas DetailAttachmentFile spreads the parameters themselves.
  const { data } = useRoute<RouteOf<'DetailAttachmentPdf'>>().params
  return <InMemoryFile title={translate('detailContract.profileCustomer')} {...data} />
}

/** A file that is attached to what is being entered. */
export const DetailAttachmentFile = () => (
  <InMemoryFile
    title={translate('detailContract.attachments')}
    {...useRoute<RouteOf<'DetailAttachmentFile'>>().params}
  />
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  name: {
    ...texts.heading,
    textAlign: 'center',
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(10),
  },
})
