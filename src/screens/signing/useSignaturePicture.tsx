import { observable, when } from 'mobx'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStores } from '@/core/edition'
import { wait } from '@/core/wait'
import { capture } from '@/platform/capture'
import { SignatureSystem } from '@/screens/signing/SignatureSystem'

/** A picture that can't be shown keeps nobody waiting. */
const LONGEST_LOAD = 3000
/** What has been loaded is on the screen by then. */
const TWO_FRAMES = 50

/**
 * Makes the system's signature into a picture. The screen draws `hiddenSignature` behind its content for as long as
 * that is the chosen source; `takePicture` gives a PNG in Base64 once all of the signature is there.
 */
export const useSignaturePicture = () => {
  const { stepTwo } = useStores()
  const view = useRef<View>(null)
  const [loaded] = useState(() => observable.box<string>())

  const takePicture = async () => {
    await when(() => !stepTwo.isLoadingSign)
    await when(() => !stepTwo.picture || loaded.get() === stepTwo.picture, { timeout: LONGEST_LOAD }).catch(() => {})
    await wait(TWO_FRAMES)
    return capture(view)
  }
  const hiddenSignature = (
    <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants" testID="hidden-signature">
      <SignatureSystem view={view} onPictureLoad={() => loaded.set(stepTwo.picture)} />
    </View>
  )
  return { hiddenSignature, takePicture }
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, left: 0, zIndex: -1, opacity: 0, pointerEvents: 'none' },
})
