/*
 * Shows the terms page by page with a signature to drag over them, and signs them on request.
 * `Terms` supplies the file path, `Pages` reports the page count and the current page to the
 * `choosePosition` store, and `Signature` gives the box a first place and writes each drop back
 * there. The sign button hands the store's `handleSignature` to `prove`, so the signing runs
 * inside that hook.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { DraggableBox } from '@/components/documents/DraggableBox'
import { IconSignature } from '@/components/documents/IconSignature'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { type Sheet, sizeIn } from '@/core/pageGeometry'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { SystemSignature } from '@/screens/verification/SystemSignature'
import { Terms } from '@/screens/verification/Terms'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'
import { useProof } from '@/screens/verification/useProof'

/** The user drags the signature to its place on a page of the terms, and signs them: that proves who they are. */
export const ChoosePositionSign = observer(() => {
  const { text } = useEdition()
  const { choosePosition } = useStores()
  // `prove` is given the action to run, and `proofDialog` has to stay in the rendered tree below,
  // or what the hook wants to show would not appear.
  const { prove, proofDialog } = useProof({ isSign: true })
  return (
    <>
      <Text tx="signingMethodVerify.terms" numberOfLines={2} style={styles.title} />
      <Terms>{(pathFile) => <Pages key={pathFile} uri={pathFile} />}</Terms>
      <ButtonBar>
        <UpdateProfileButton asksFirst buttonStyles={styles.button} />
        <OutlinedButton
          label={text('stepThree.changeSign')}
          onPressed={choosePosition.goToSigningPage}
          buttonStyles={styles.button}
          testID="signing-page"
        />
        <FilledButton
          label={text('stepThree.sign')}
          icon={Pictures.signEditProfile}
          iconStyle={perfectSize(16, 16)}
          onPressed={() => void prove(choosePosition.handleSignature)}
          buttonStyles={styles.button}
          testID="sign-terms"
        />
      </ButtonBar>
      {proofDialog}
    </>
  )
})

/**
 * The parent keys this by file path, so a new file mounts a new instance: the old one runs its
 * cleanup on the store, and the hint starts again.
 */
const Pages = observer(({ uri }: { uri: string }) => {
  const { terms, choosePosition } = useStores()
  // `pageNumber` is the number of pages, while `currentPageNumber` is the page on the screen. The
  // count comes from `onLoad`; as long as it is 0, no signature is laid over a sheet. Scrolling
  // and the page field both write the current page through the same setter, which keeps them in
  // step.
  const { pageNumber, currentPageNumber } = choosePosition
  // Kept here and not in `Signature`, which is created per sheet by the overlay: once the box has
  // been grabbed, the hint stays away on the other sheets as well.
  const [hint, setHint] = useState(true)
  // Nobody signs what is not on the screen any more.
  useLayoutEffect(() => choosePosition.refreshChoosePosition, [choosePosition])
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
        overlay={(sheet) => pageNumber > 0 && <Signature sheet={sheet} hint={hint} onGrab={() => setHint(false)} />}
      />
      <View style={styles.foot}>
        <PageField page={currentPageNumber} pageCount={pageNumber} onPage={choosePosition.setCurrentPageNumber} />
      </View>
    </>
  )
})

type SignatureProps = { sheet: Sheet; hint: boolean; onGrab: () => void }

/**
 * Draws nothing until the store has a position. The effect then supplies one, and as an observer
 * the component redraws with the box.
 */
const Signature = observer(({ sheet, hint, onGrab }: SignatureProps) => {
  const { choosePhoto, choosePosition } = useStores()
  const { position } = choosePosition
  // Setting the place waits for an effect because a store must not be changed while a component
  // renders. With `position` among the dependencies, a place that the store clears later is filled
  // again, and one that exists is left alone.
  useEffect(() => {
    if (!position) choosePosition.putAtStart(sheet)
  }, [choosePosition, position, sheet])
  // A drop passes the sheet along with the corner, so the store knows the page and size the corner
  // refers to. `SystemSignature` gets the width of the box on this sheet, so its letters shrink
  // with it.
  return (
    position && (
      <DraggableBox
        sheet={sheet}
        place={position}
        onGrab={onGrab}
        onDrop={(corner) => choosePosition.caculatePosition(corner, sheet)}
        testID="signature-to-place"
      >
        <IconSignature picture={choosePhoto.picture} hint={hint}>
          <SystemSignature width={sizeIn(sheet).width} />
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
  // Of three buttons, the longer title takes more of the width.
  button: { flexBasis: 'auto' },
  // The page keeps its size when the field comes.
  foot: { minHeight: verticalScale(42) },
})
