import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { DraggableBox } from '@/components/documents/DraggableBox'
import { FullScreenButton } from '@/components/documents/FullScreenButton'
import { IconSignature } from '@/components/documents/IconSignature'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { boxIn } from '@/core/pageGeometry'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import type { Size } from '@/platform/pdfGeometry'
import { SystemSignature } from '@/screens/verification/SystemSignature'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'
import { useProof } from '@/screens/verification/useProof'

/** The user drags the signature to its place on a page of the terms, and signs them: that proves who they are. */
export const ChoosePositionSign = observer(() => {
  const { stores, text } = useEdition()
  const { choosePosition } = stores(useStore())
  const { prove, proofDialog } = useProof({ tellsReason: true })
  return (
    <>
      <Text tx="signingMethodVerify.terms" numberOfLines={2} style={styles.title} />
      <View style={styles.pages}>
        <Terms />
      </View>
      <ButtonBar>
        <UpdateProfileButton asksFirst />
        <OutlinedButton
          label={text('stepThree.changeSign')}
          onPressed={choosePosition.goToSigningPage}
          testID="signing-page"
        />
        <FilledButton
          label={text('stepThree.sign')}
          icon={Pictures.signEditProfile}
          iconStyle={perfectSize(16, 16)}
          onPressed={() => void prove(choosePosition.handleSignature)}
          testID="sign-terms"
        />
      </ButtonBar>
      {proofDialog}
    </>
  )
})

const Terms = observer(() => {
  const { terms } = useEdition().stores(useStore())
  const { pathFile, isLoadingFile, getFileProvision } = terms
  if (isLoadingFile) return <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.pages} />
  if (!pathFile) return <RetryView messageTx="stepThree.errorFile" onRetry={() => void getFileProvision()} />
  return <Pages key={pathFile} uri={pathFile} />
})

const Pages = observer(({ uri }: { uri: string }) => {
  const { terms, choosePosition } = useEdition().stores(useStore())
  const { pageNumber, currentPageNumber } = choosePosition
  const [hint, setHint] = useState(true)
  useLayoutEffect(choosePosition.comp, [choosePosition])
  return (
    <>
      <PdfPages
        uri={uri}
        horizontal
        maxZoom={1}
        page={currentPageNumber}
        onLoad={choosePosition.setPageNumber}
        onPage={choosePosition.setCurrentPageNumber}
        onError={terms.close}
        overlay={(view) => pageNumber > 0 && <Signature view={view} hint={hint} onGrab={() => setHint(false)} />}
      />
      <FullScreenButton filePath={uri} right={10} />
      <PageField page={currentPageNumber} pageCount={pageNumber} onTurn={choosePosition.setCurrentPageNumber} />
    </>
  )
})

type SignatureProps = { view: Size; hint: boolean; onGrab: () => void }

const Signature = observer(({ view, hint, onGrab }: SignatureProps) => {
  const { choosePhoto, choosePosition } = useEdition().stores(useStore())
  const { position } = choosePosition
  useEffect(() => {
    if (!position) choosePosition.putAtStart(view)
  }, [choosePosition, position, view])
  return (
    position && (
      <DraggableBox
        view={view}
        place={position}
        onGrab={onGrab}
        onDrop={(corner) => choosePosition.caculatePosition(corner, view)}
        testID="signature-to-place"
      >
        <IconSignature picture={choosePhoto.picture} hint={hint}>
          <SystemSignature width={boxIn(view).width} />
        </IconSignature>
      </DraggableBox>
    )
  )
})

const styles = StyleSheet.create({
  title: {
    ...texts.heading,
    paddingVertical: verticalScale(10),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
  },
  pages: { flex: 1 },
})
