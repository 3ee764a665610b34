/*
 * Lets the user choose where the picture of the signature comes from and shows the matching editor
 * below the choice. The choice lives in stepTwo: selecting an option calls onClickItemTabSign, and
 * the isClick flags of that store decide which body is drawn. The stored picture comes from
 * stepOne, while uploaded and drawn ones are written back to stepTwo. Only the system's signature
 * has settings, and refusals is passed on to them.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { SelectField } from '@/components/forms/SelectField'
import { DrawnSignature } from '@/components/identity/DrawnSignature'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { verticalScale } from '@/core/scaling'
import { SignatureSettings } from '@/screens/signing/SignatureSettings'
import { SignatureSystem } from '@/screens/signing/SignatureSystem'
import { SOURCE } from '@/stores/signing/look/look'

/**
 * Label and icon for each source. An offered id without an entry here would throw while the
 * options are built.
 */
const SOURCES = {
  [SOURCE.REGISTERED]: { tx: 'stepTwo.registeredImage', image: Icons.IMAGE_SIGN },
  [SOURCE.SYSTEM]: { tx: 'stepTwo.imageSystem', image: Icons.PEN_SIGN },
  [SOURCE.UPLOADED]: { tx: 'stepTwo.imageSignature', image: Icons.IMAGE_SIGN },
  [SOURCE.DRAWN]: { tx: 'stepTwo.drawSignature', image: Icons.DRAW },
}

/**
 * The parent raises refusals as a running count, so that a second refusal can be told from the
 * first.
 */
type Props = {
  /** How often something missing has held the user back. */
  refusals: number
  /** The picture that is stored with the method is a source of its own. */
  offersRegistered?: boolean
}

/** How the signature will look. */
export const SignatureCard = observer(({ refusals, offersRegistered }: Props) => {
  const { text } = useEdition()
  const { stepOne, stepTwo } = useStores()
  const { fileId } = stepOne
  const { idDetail } = stepOne.dataSign
  const { indexOfActiveTab: source, offeredSources } = stepTwo
  // Runs comp again when the file or the chosen idDetail changes. The promise is not awaited, so
  // the card is drawn while it is still pending.
  useEffect(() => {
    void stepTwo.comp()
  }, [stepTwo, fileId, idDetail])

  // The stored picture is added only if the caller asks for it, a picture exists and the store
  // does not list it already; a duplicate would give two options with the same id. With SYSTEM and
  // DRAWN offered, the list becomes REGISTERED, SYSTEM, DRAWN.
  const hasRegistered = offersRegistered && !!stepOne.base64Image && !offeredSources.includes(SOURCE.REGISTERED)
  const sources = hasRegistered ? [SOURCE.REGISTERED, ...offeredSources] : offeredSources
  const options = sources.map((id) => ({ id, label: text(SOURCES[id].tx), image: SOURCES[id].image }))
  // With fewer than two options the field is disabled, as there is nothing to choose. While
  // isLoadingSign is set the preview frame stays but is empty.
  return (
    <View style={styles.card}>
      <Text tx="stepTwo.stepTwo" style={texts.title} accessibilityRole="header" />
      <SelectField
        label={text('stepTwo.typeImageSignature')}
        asterisk
        title={text('stepTwo.chooseTypeImageSignature')}
        options={options}
        selected={source}
        value={source === undefined ? '' : text(SOURCES[source].tx)}
        disabled={options.length < 2}
        onSelect={({ id }) => stepTwo.onClickItemTabSign(id)}
        testID="signature-source"
      />
      {stepTwo.isClickSystemImage && (
        <>
          <View style={styles.preview} testID="signature-preview">
            {!stepTwo.isLoadingSign && <SignatureSystem />}
          </View>
          <SignatureSettings refusals={refusals} />
        </>
      )}
      {stepTwo.isClickChooseImage && (
        <Image
          source={{ uri: `data:image/png;base64,${stepOne.base64Image}` }}
          resizeMode="contain"
          style={styles.preview}
        />
      )}
      {stepTwo.isClickUpLoadImage && (
        <PickedPicture
          source={stepTwo}
          picture={stepTwo.imagePathFromDevice}
          onClear={() => stepTwo.set({ imagePathFromDevice: '' })}
        />
      )}
      {stepTwo.isClickDrawImage && (
        <DrawnSignature picture={stepTwo.imageDrawPath} onChange={(imageDrawPath) => stepTwo.set({ imageDrawPath })} />
      )}
    </View>
  )
})

/**
 * The minimum height keeps the frame open while the preview has no content.
 */
const styles = StyleSheet.create({
  card: { gap: verticalScale(12) },
  preview: {
    minHeight: 160,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 9,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
