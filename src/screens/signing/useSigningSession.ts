import { useEffect } from 'react'
import { useStores } from '@/core/edition'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * Keeps the signing engine at what the user has chosen: the method, and the picture of the signature. Neither disturbs
 * a signature under way nor takes away a box that the user has placed.
 */
export const useSigningSession = () => {
  const { detail, stepOne, stepTwo, viewFile } = useStores()
  const { dataSign } = stepOne
  const { isClickUpLoadImage, isClickDrawImage, isClickSystemImage, imagePathFromDevice, imageDrawPath } = stepTwo
  const { id: contractId } = detail.contractInfo

  const open = useEffectEvent(() =>
    viewFile.comp({
      contractId,
      phoneNumber: dataSign.phoneNumber,
      typeCertificate: dataSign.typeCertificate,
      signData: dataSign,
      isClickUpLoadImage,
      isClickDrawImage,
      isClickSystemImage,
      imagePathFromDevice,
      imageDrawPath,
    }),
  )
  useEffect(() => {
    void open()
  }, [
    contractId,
    dataSign,
    isClickUpLoadImage,
    isClickDrawImage,
    isClickSystemImage,
    imagePathFromDevice,
    imageDrawPath,
  ])
}
