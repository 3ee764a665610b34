/*
 * Darkens all of the camera's view but a window for the paper, and puts the lamp, switch, close
 * and shutter controls over it. The veil is built of pieces: a strip as high as `frame.top`, a row
 * with the window between two sides, and a rest that fills the screen. That layer takes no
 * touches. The caller holds the state and changes it in the callbacks.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import type { Frame } from '@/screens/camera/ekycCaptureGeometry'
import { ShutterButton } from '@/screens/camera/ShutterButton'

type Props = {
  frame: Frame
  /**
   * The user's choice, which only colours the control here. It can be true while the front camera
   * keeps the lamp dark.
   */
  isLampOn: boolean
  onLamp: () => void
  onSwitch: () => void
  onTake: () => void
  onClose: () => void
}

type ControlProps = { icon: ImageSourcePropType; tintColor?: string; tx: string; onPress: () => void; testID: string }

/**
 * The default colour also replaces an explicit `undefined`, which is what the lamp's control
 * passes while it is off.
 */
const Control = ({ tintColor = AppColors.color_FFFFFF, tx, ...button }: ControlProps) => (
  <IconButton tintColor={tintColor} iconStyle={perfectSize(24, 24)} label={translate(tx)} {...button} />
)

/** Over a paper in the camera: a veil with a window of the paper's shape, and the camera's controls. */
export const PaperGuide = ({ frame, isLampOn, onLamp, onSwitch, onTake, onClose }: Props) => {
  /** Beside the window, to be read along the card's long side. */
  const advice = (tx: string) => (
    <View style={[styles.veil, styles.side]}>
      <Text tx={tx} style={[styles.advice, { width: frame.height }]} />
    </View>
  )
  // `frame.left` isn't used: the two sides share what the window leaves and so centre it. With a
  // window of 320 on a screen of 360 each side gets 20, the `leftOffset` that `cardFrame` works
  // out. A frame off the centre would be drawn in the wrong place.
  return (
    <>
      <View style={styles.layer}>
        <View style={[styles.veil, { height: frame.top }]} />
        <View style={[styles.row, { height: frame.height }]}>
          {advice('viewCamera.moveCamera')}
          <View style={[styles.window, { width: frame.width }]} testID="card-frame" />
          {advice('viewCamera.takePhotosPaper')}
        </View>
        <View style={[styles.veil, styles.rest]} />
      </View>
      <View style={styles.controls}>
        <Control
          icon={Pictures.flash}
          tintColor={isLampOn ? AppColors.color_F59E0B : undefined}
          tx="viewCamera.lamp"
          onPress={onLamp}
          testID="lamp"
        />
        <Control icon={Pictures.open_camera} tx="viewCamera.switchCamera" onPress={onSwitch} testID="switch-camera" />
        <Control icon={Icons.ICON_CLEAR} tx="common.close" onPress={onClose} testID="close-camera" />
      </View>
      <ShutterButton onPress={onTake} />
    </>
  )
}

/**
 * `advice` is turned only after layout, so its width before the turn, the frame's height, becomes
 * its length along the card.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  row: { flexDirection: 'row' },
  rest: { flex: 1 },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  window: { borderWidth: 2, borderColor: AppColors.color_FFFFFF },
  advice: { ...texts.detail, color: AppColors.color_FFFFFF, textAlign: 'center', transform: [{ rotate: '90deg' }] },
  controls: {
    position: 'absolute',
    top: 50,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
  },
})
