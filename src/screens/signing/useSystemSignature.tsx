import { useEffect, useState } from 'react'
import { useStores } from '@/core/edition'
import { logError } from '@/platform/monitoring'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { useSignaturePicture } from '@/screens/signing/useSignaturePicture'
import { SOURCE } from '@/stores/signing/look/look'

/**
 * The system's signature as the engine stamps it, on a screen that signs: `capture` makes it anew, with the present
 * time. A default certificate comes without a choice of looks: one that has no picture signs with this signature.
 */
export const useSystemSignature = (isDefaultCertificate = false, hasPicture = true) => {
  const { stepOne, stepTwo, viewFile } = useStores()
  const { hiddenSignature, takePicture } = useSignaturePicture()
  const isClickSystemImage = hasPicture && stepTwo.isClickSystemImage
  const standsIn = hasPicture && isDefaultCertificate && !stepOne.dataSign.base64Image
  const [isReady, setReady] = useState(!standsIn && (!isClickSystemImage || !!viewFile.imageSystem))

  const take = async () => viewFile.setImageSystemViewFile(await takePicture())
  const prepare = useEffectEvent(async () => {
    if (isDefaultCertificate && !standsIn) stepTwo.onClickItemTabSign(SOURCE.REGISTERED)
    if (isReady) return
    try {
      if (standsIn) await stepTwo.compDefaultCertificate()
      await take()
    } catch (error) {
      // The next try is the signature itself.
      logError(error, 'Picture of the signature')
    }
    setReady(true)
  })
  useEffect(() => {
    void prepare()
  }, [])

  const capture = async () => {
    if (!hasPicture || !stepTwo.isClickSystemImage) return
    await stepTwo.getDateSignature()
    await take()
  }
  return { hiddenCopy: isClickSystemImage && hiddenSignature, isReady, capture }
}
