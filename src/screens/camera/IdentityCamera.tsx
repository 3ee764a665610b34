/*
 * Runs the camera for one wanted photograph and hands the result to `photos`. For a portrait, the
 * faces that the camera reports fill `done`, and a timer calls `take` once all actions are there;
 * for a paper, the shutter calls it. Both ways end with a text in `picture`, which opens the
 * approval. Agreeing passes the picture on and leaves the screen, while refusing empties `picture`
 * and `done` to begin again.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native'
import { AppColors } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { checkPermission } from '@/core/permissions'
import { showToastBottomCustom } from '@/core/toasts'
import { CameraView } from '@/platform/CameraView'
import type { CameraViewHandle } from '@/platform/CameraView.types'
import { logError } from '@/platform/monitoring'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { type CardFrame, getFaceOverlayRect } from '@/screens/camera/ekycCaptureGeometry'
import { FaceGuide, TOP_BAND } from '@/screens/camera/FaceGuide'
import { type Action, ACTIONS, addActions } from '@/screens/camera/liveness'
import { PaperGuide } from '@/screens/camera/PaperGuide'
import { PhotoApproval } from '@/screens/camera/PhotoApproval'
import { takePicture } from '@/screens/camera/takePicture'
import type { IdentityPhotos } from '@/stores/shared/IdentityPhotos'

/**
 * Kept free below the face's frame for the shutter, which takes 84 there (20 and its own 64) when
 * there is no inset.
 */
const BOTTOM_BAND = 100
/** Time to look straight ahead after the last action. */
const PORTRAIT_DELAY = 3000

type Props = {
  /** Says what to photograph, and gets it. */
  photos: IdentityPhotos
  /** Where the frame for a paper lies on a screen of this size. */
  cardFrame: (width: number, height: number) => CardFrame
}

/** Takes a face once its owner has blinked and turned the head, or a paper when the user says so. */
export const IdentityCamera = observer(({ photos, cardFrame }: Props) => {
  const navigation = useNavigation()
  const { width, height } = useWindowDimensions()
  const camera = useRef<CameraViewHandle>(null)
  // A ref changes at once, without waiting for a render, so a second press right after the first
  // is already turned away.
  const isTaking = useRef(false)
  const [isPermitted, setPermitted] = useState(false)
  const [isBack, setBack] = useState(true)
  const [isLampOn, setLampOn] = useState(false)
  const [done, setDone] = useState<readonly Action[]>([])
  const [picture, setPicture] = useState('')

  const isPortrait = photos.wantedPhoto === 'imagePortrait'
  const card = cardFrame(width, height)
  // One frame in window coordinates serves the whole screen: faces are judged against it or the
  // paper's window is drawn from it, and `takePicture` gets it too.
  const frame = isPortrait
    ? getFaceOverlayRect(width, height, TOP_BAND, BOTTOM_BAND)
    : { left: card.leftOffset, top: card.topOffset, width: card.maskWidth, height: card.maskHeight }
  // The user's choice in `isLampOn` outlives a switch to the front camera, where the lamp stays
  // dark, and counts again after switching back.
  const isLit = !isPortrait && isBack && isLampOn

  // Until permission is given no camera is drawn, so `camera.current` is null and `take` does
  // nothing.
  useEffect(() => void checkPermission('camera').then(setPermitted), [])
  useEffect(() => {
    if (isPortrait && isPermitted) return showToastBottomCustom(i18n.t('viewCamera.showToast'))
  }, [isPortrait, isPermitted])

  // The timer below holds on to this function for three seconds. Through `useEffectEvent` it still
  // uses the size, frame and lamp of the latest render.
  const take = useEffectEvent(async () => {
    if (!camera.current || isTaking.current) return
    isTaking.current = true
    try {
      const flash = isLit ? 'on' : 'off'
      setPicture(await takePicture(camera.current, { width, height }, frame, isPortrait ? undefined : flash))
    } catch (error) {
      logError(error, 'Identity photograph')
      // A portrait needs its actions again after a failure. If `done` stayed full, `isAlive` would
      // not change and no new timer would start.
      setDone([])
    } finally {
      isTaking.current = false
    }
  })

  const isAlive = done.length === ACTIONS.length
  // Depends on `isAlive` alone, so other renders during the wait don't start it afresh. Leaving
  // the screen or emptying `done` stops the timer.
  useEffect(() => {
    if (!isAlive) return
    const timer = setTimeout(take, PORTRAIT_DELAY)
    return () => clearTimeout(timer)
  }, [isAlive])

  const takeAgain = () => {
    setPicture('')
    setDone([])
  }
  const agree = () => {
    photos.takePhoto(picture)
    navigation.goBack()
  }

  // The camera comes first, so that the guides lie over it. Its reports of faces go through the
  // updater form of `setDone`, so several that arrive before a render add up instead of replacing
  // each other.
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      {isPermitted && (
        <CameraView
          ref={camera}
          position={!isPortrait && isBack ? 'back' : 'front'}
          isLampOn={isLit}
          onFaces={isPortrait ? (faces) => setDone((before) => addActions(before, faces, frame)) : undefined}
        />
      )}
      {isPortrait ? (
        <FaceGuide done={done} onClose={navigation.goBack} />
      ) : (
        <PaperGuide
          frame={frame}
          isLampOn={isLampOn}
          onLamp={() => setLampOn(!isLampOn)}
          onSwitch={() => setBack(!isBack)}
          onTake={take}
          onClose={navigation.goBack}
        />
      )}
      <PhotoApproval
        picture={picture}
        titleTx={isPortrait ? 'viewCamera.portrait' : 'viewCamera.paperPhoto'}
        onAgain={takeAgain}
        onAgree={agree}
      />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.black } })
