/*
 * Draws the guide picture, a black band with advice and one badge for each action over the live
 * camera. It keeps no state: the ticks, the count, the advice and the shutter all follow from the
 * list of finished actions that the caller passes in. Once that list is complete, the advice turns
 * to the portrait and a shutter that can't be pressed appears, because the caller then takes the
 * picture on a timer.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { BackButton } from '@/components/layout/BackButton'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import { type Action, ACTIONS } from '@/screens/camera/liveness'
import { ShutterButton } from '@/screens/camera/ShutterButton'

/** The face's frame begins below it, so its height doesn't follow the screen's size. */
export const TOP_BAND = 200

/**
 * The badges are looked up by the names in `ACTIONS`, so a new action needs an entry here as well.
 */
const BADGES = {
  blink: { icon: Pictures.chopMat, tx: 'viewCamera.blink' },
  turnRight: { icon: Pictures.quayPhai, tx: 'viewCamera.turnRight' },
  turnLeft: { icon: Pictures.quayTrai, tx: 'viewCamera.turnLeft' },
}

type Props = { done: readonly Action[]; onClose: () => void }

/** Over a face in the camera: where to hold it, and what to do with it. */
export const FaceGuide = ({ done, onClose }: Props) => {
  const { height } = useWindowDimensions()
  // The band's padding and the back button share this value, so the button starts level with the
  // first line of advice.
  const top = useStatusBarHeight() + 12
  // Comparing lengths is enough because `addActions` never adds an action twice.
  const isDone = done.length === ACTIONS.length
  return (
    <>
      <Image source={Pictures.imageLayout} resizeMode="cover" style={[styles.guide, { height: height - 100 }]} />
      <View style={[styles.band, { paddingTop: top }]}>
        <View style={styles.advice}>
          <Text tx={isDone ? 'viewCamera.pleaseTakePhoto' : 'viewCamera.pleaseTake'} style={styles.heading} />
          <Text tx={isDone ? 'viewCamera.portraitPhoto' : 'viewCamera.followAction'} style={styles.heading} />
        </View>
        <View style={styles.badges}>
          {ACTIONS.map((action) => (
            <View key={action} style={styles.badge}>
              <View>
                <Image source={BADGES[action].icon} style={perfectSize(32, 32)} />
                {done.includes(action) && (
                  <Image source={Pictures.checkEkyc} style={styles.check} testID={`${action}-done`} />
                )}
              </View>
              <Text tx={BADGES[action].tx} style={styles.label} />
            </View>
          ))}
        </View>
        <Text text={`${done.length}/${ACTIONS.length}`} style={styles.progress} testID="liveness" />
        <BackButton tintColor={AppColors.color_FFFFFF} onPress={onClose} style={[styles.back, { top }]} />
      </View>
      {isDone && <ShutterButton />}
    </>
  )
}

const white = { color: AppColors.color_FFFFFF }

/**
 * The band ends exactly where the guide begins, as both use `TOP_BAND`. `IdentityCamera` gives the
 * same constant to `getFaceOverlayRect`, so changing it also moves the area in which a face
 * counts.
 */
const styles = StyleSheet.create({
  guide: { position: 'absolute', top: TOP_BAND, width: '100%' },
  band: { position: 'absolute', width: '100%', height: TOP_BAND, backgroundColor: AppColors.black },
  advice: { alignItems: 'center' },
  heading: { ...texts.heading, ...white },
  badges: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 14 },
  badge: { alignItems: 'center', gap: 6 },
  check: { position: 'absolute', right: -8, bottom: -4, ...perfectSize(16, 16) },
  label: { ...texts.detail, ...white },
  progress: { ...texts.heading, ...white, position: 'absolute', right: 16, bottom: 8 },
  back: { position: 'absolute', left: 16 },
})
