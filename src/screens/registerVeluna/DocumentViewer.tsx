/*
 * Shows one file from the route's params, either as PDF pages or as a picture, beneath an app bar
 * and a row with its name. The content arrives as base64 and is passed to the viewer inside a data
 * address. The viewer reports its page and its errors into local state, where an error replaces it
 * with a retry view. The exported screens differ only in their title and label.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DropdownButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { PdfPages } from '@/components/documents/PdfPages'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { convertNumber } from '@/core/format'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

/**
 * Both are translation keys, not finished texts.
 */
type Props = { titleTx: string; labelTx: string }

/** A file that came with the registration: pages to leaf through, or a picture. It isn't kept on the phone. */
const DocumentViewer = ({ titleTx, labelTx }: Props) => {
  const navigation = useNavigation()
  // The params are typed after DetailAttachment, yet every screen below reads them here, so each
  // route has to bring data of this shape. The name and the content may be missing, but data
  // itself may not, since taking fields out of undefined throws.
  const { fileName = '', base64 = '', type } = useRoute<RouteOf<'DetailAttachment'>>().params.data
  // Starts as page 1 of 0 until the viewer first reports. Both numbers are replaced together, so
  // they belong to the same report.
  const [pages, setPages] = useState({ current: 1, count: 0 })
  // Setting it back to false mounts the viewer again with the same content; nothing is fetched
  // anew.
  const [isBroken, setBroken] = useState(false)
  // An exact match: any other type, or none, is shown as a picture.
  const isPdf = type === 'PDF'
  // The dropdown has the file's own name as its single option, so it shows the name without
  // offering another file. The page counter is left out for pictures and while the retry view
  // stands.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate(titleTx).toUpperCase()} onBackPress={navigation.goBack} />
      <View style={styles.file}>
        <Text tx={labelTx} numberOfLines={3} style={styles.label} />
        <DropdownButton
          value={fileName}
          options={[{ label: fileName, value: fileName }]}
          containerStyle={styles.name}
          testID="file-name"
        />
      </View>
      {isBroken ? (
        <RetryView messageTx="viewFile.errorFile" onRetry={() => setBroken(false)} />
      ) : isPdf ? (
        <PdfPages
          uri={`data:application/pdf;base64,${base64}`}
          horizontal
          onPage={(current, count) => setPages({ current, count })}
          onError={() => setBroken(true)}
        />
      ) : (
        <ZoomablePicture path={`data:image/png;base64,${base64}`} onError={() => setBroken(true)} />
      )}
      {isPdf && !isBroken && (
        <Text
          text={`${convertNumber(pages.current)} / ${convertNumber(pages.count)}`}
          style={styles.pages}
          testID="pages"
        />
      )}
    </View>
  )
}

/**
 * A component for each route fixes the texts, because the route itself brings only the file.
 */
export const DetailAttachment = () => (
  <DocumentViewer titleTx="detailContract.profileCustomer" labelTx="detailContract.profile" />
)

/**
 * Has the same label as the acceptance minutes; the title tells the two apart.
 */
export const DetailTestRecord = () => (
  <DocumentViewer titleTx="detailContract.serviceProvisionAgreement" labelTx="stepThree.contentContract" />
)

export const DetailAcceptanceMinutes = () => (
  <DocumentViewer titleTx="detailContract.acceptanceMinutes" labelTx="stepThree.contentContract" />
)

/**
 * The label and the name share the row as 1 to 2: of 300 points left after the gap, the label gets
 * 100 and the name 200.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingBottom: verticalScale(24), backgroundColor: AppColors.color_F2F4F7 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    margin: horizontalScale(10),
    padding: horizontalScale(10),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  label: { ...texts.heading, flex: 1 },
  name: { flex: 2, minWidth: 0 },
  pages: {
    ...texts.detail,
    alignSelf: 'center',
    marginTop: verticalScale(10),
    paddingVertical: verticalScale(10),
    paddingHorizontal: horizontalScale(12),
    borderRadius: 10,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
