/*
 * Edits the picture that accompanies the text of the system's signature. The radio buttons set
 * signatureType, which decides whether the drawing pad or the upload field is visible, and two
 * select fields set the picture's side and its share of the space. These choices go straight into
 * stepTwo, where SignatureSystem reads position and ratio for its layout. A drawing is different:
 * it stays local to the pad until the user applies it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { SelectField } from '@/components/forms/SelectField'
import { DrawingPad } from '@/components/identity/DrawingPad'
import { texts } from '@/components/styles/texts'
import {
  AppColors,
  BRUSH_SIZE,
  SIGNATURE_COLOR,
  SIGNATURE_RATIO,
  SignaturePosition,
  SignatureType,
} from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

/**
 * Shared by the three observers below, so that each reads the store itself and redraws for the
 * values it uses.
 */
const useStepTwo = () => useStores().stepTwo

/** The picture beside the text of the system's signature: drawn or uploaded, where it stands and how large. */
export const SignatureConfigure = observer(() => {
  const { text } = useEdition()
  const stepTwo = useStepTwo()
  const { signatureType, signaturePosition, signatureRatio } = stepTwo
  // CENTER is not offered here, since the picture has to stand on one side of the text. If the
  // store holds a position outside this list, the field gets an undefined value.
  const places = [
    { id: SignaturePosition.LEFT, label: text('stepTwo.left'), image: Icons.LEFT },
    { id: SignaturePosition.RIGHT, label: text('stepTwo.right'), image: Icons.RIGHT },
    { id: SignaturePosition.TOP, label: text('stepTwo.top'), image: Icons.ABOVE },
    { id: SignaturePosition.BOTTOM, label: text('stepTwo.bottom'), image: Icons.BELOW },
  ]
  // The pad is hidden by style and not unmounted, so strokes that are not applied yet survive a
  // switch to upload and back. The upload field holds no such state here and is mounted on demand.
  // Clearing the upload also drops imageSignatureFromSever but leaves an applied drawing alone.
  return (
    <View style={styles.block}>
      <View style={styles.types} accessibilityRole="radiogroup">
        <Type type={SignatureType.DRAW} tx="stepTwo.drawSignature1" />
        <Type type={SignatureType.UPLOAD} tx="stepTwo.uploadSignature" />
      </View>
      <View style={signatureType !== SignatureType.DRAW && styles.hidden}>
        <SignaturePad />
      </View>
      {signatureType === SignatureType.UPLOAD && (
        <PickedPicture
          source={stepTwo}
          picture={stepTwo.picture}
          onClear={() => stepTwo.set({ signatureImage: undefined, imageSignatureFromSever: undefined })}
        />
      )}
      <SelectField
        label={text('stepTwo.signaturePosition')}
        asterisk
        title={text('stepTwo.choosePosition')}
        options={places}
        selected={signaturePosition}
        value={places.find(({ id }) => id === signaturePosition)?.label}
        onSelect={({ id }) => stepTwo.set({ signaturePosition: id })}
        testID="picture-position"
      />
      <SelectField
        label={text('stepTwo.signatureRatio')}
        asterisk
        title={text('stepTwo.chooseRatio')}
        options={SIGNATURE_RATIO.map((ratio) => ({ id: ratio, label: ratio }))}
        selected={signatureRatio}
        value={signatureRatio}
        onSelect={({ id }) => stepTwo.set({ signatureRatio: id })}
        testID="picture-ratio"
      />
    </View>
  )
})

/**
 * One radio button of the pair. Both compare their own type with the same store value, so exactly
 * one can be chosen at a time.
 */
const Type = observer(({ type, tx }: { type: (typeof SignatureType)[keyof typeof SignatureType]; tx: string }) => {
  const stepTwo = useStepTwo()
  const isChosen = stepTwo.signatureType === type
  return (
    <TouchableOpacity
      style={styles.type}
      onPress={() => stepTwo.set({ signatureType: type })}
      accessibilityRole="radio"
      aria-checked={isChosen}
    >
      <MaterialIcons
        name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
        size={horizontalScale(18)}
        color={AppColors.primaryColor}
      />
      <Text tx={tx} style={styles.typeText} />
    </TouchableOpacity>
  )
})

/** What is drawn here joins the signature when the user says so. */
const SignaturePad = observer(() => {
  const { text } = useEdition()
  const stepTwo = useStepTwo()
  // The pen starts with the second colour and the first brush size of the lists, so both lists
  // must keep enough entries.
  const [color, setColor] = useState<string>(SIGNATURE_COLOR[1])
  const [width, setWidth] = useState<number>(BRUSH_SIZE[0])
  // The latest drawing reported by the pad. It starts empty even when a stored drawing is shown,
  // so the apply button stays disabled until the user draws something.
  const [drawing, setDrawing] = useState('')
  // Counts how often the pad was cleared. It serves as the pad's key, so a new number mounts a
  // fresh pad.
  const [sheet, setSheet] = useState(0)

  // Clears three places: the visible strokes through the new key, the drawing not yet applied, and
  // the pictures in the store. Leaving out the last would keep the old picture in the signature
  // although the pad is empty.
  const clear = () => {
    setSheet(sheet + 1)
    setDrawing('')
    stepTwo.set({ drawSignatureImage: undefined, imageSignatureFromSever: undefined })
  }
  // Only the first sheet starts from the stored drawing. After a clear, sheet is 1 or more and
  // start stays undefined, so a drawing applied later is not fed back into the pad. The empty view
  // at the left of the tools is as wide as the delete button and keeps the apply button in the
  // middle.
  return (
    <View style={styles.panel}>
      <DrawingPad
        key={sheet}
        pen={{ color, width }}
        start={sheet ? undefined : stepTwo.drawSignatureImage}
        onDraw={setDrawing}
        style={styles.pad}
      />
      <View style={styles.tools}>
        <View style={styles.tool} />
        <FilledButton
          label={text('FilterContract.apply')}
          isEnabled={!!drawing}
          height={verticalScale(40)}
          onPressed={() => stepTwo.set({ drawSignatureImage: drawing })}
          buttonStyles={styles.apply}
          testID="apply-drawing"
        />
        <IconButton
          icon={Icons.TRASH}
          label={text('stepTwo.delete')}
          iconStyle={perfectSize(20, 20)}
          style={styles.tool}
          onPress={clear}
        />
      </View>
      <View style={styles.tools}>
        <View style={styles.pens} accessibilityLabel={text('stepTwo.color')}>
          <Text tx="stepTwo.color" style={texts.detail} />
          {SIGNATURE_COLOR.map((it) => (
            <Pen key={it} color={it} size={14} isChosen={it === color} onPress={() => setColor(it)} />
          ))}
        </View>
        <View style={styles.pens}>
          <Text tx="stepTwo.penStroke" style={texts.detail} />
          {BRUSH_SIZE.map((it) => (
            <Pen
              key={it}
              color={AppColors.color_121517}
              size={it}
              isChosen={it === width}
              onPress={() => setWidth(it)}
            />
          ))}
        </View>
      </View>
    </View>
  )
})

/**
 * The size is the diameter of the dot: colours all use 14, while brush sizes show their real
 * width.
 */
type PenProps = { color: string; size: number; isChosen: boolean; onPress: () => void }

/**
 * The dot can be only a few points wide, so the touch target is the fixed 22 by 22 circle around
 * it, together with HitArea.
 */
const Pen = ({ color, size, isChosen, onPress }: PenProps) => (
  <TouchableOpacity
    style={[styles.pen, isChosen && styles.chosenPen]}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={isChosen}
  >
    <HitArea />
    <View style={{ width: size, height: size, borderRadius: size, backgroundColor: color }} />
  </TouchableOpacity>
)

/**
 * Each pen has a border even when not chosen, so choosing one changes only the border's colour and
 * nothing shifts.
 */
const styles = StyleSheet.create({
  block: { gap: verticalScale(12) },
  hidden: { display: 'none' },
  types: { flexDirection: 'row' },
  type: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: verticalScale(32) },
  typeText: { ...texts.body, flex: 1 },
  panel: {
    gap: verticalScale(10),
    padding: horizontalScale(10),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_F2F4F7,
  },
  pad: { aspectRatio: 1.6, borderRadius: 8, backgroundColor: AppColors.color_FFFFFF },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tool: { ...perfectSize(24, 24), alignItems: 'center', justifyContent: 'center' },
  apply: { flex: 0, minWidth: horizontalScale(120) },
  pens: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  pen: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 11,
    borderColor: AppColors.color_FFFFFF,
    backgroundColor: AppColors.color_FFFFFF,
  },
  chosenPen: { borderColor: AppColors.color_EE0033 },
})
