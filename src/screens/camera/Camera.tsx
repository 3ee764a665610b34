import { observer } from 'mobx-react-lite'
import { useStores } from '@/core/edition'
import { getCccdMaskRectEkycSupport, getCccdMaskRectVerifyEkyc } from '@/screens/camera/ekycCaptureGeometry'
import { IdentityCamera } from '@/screens/camera/IdentityCamera'

/** Takes the photographs that verify an account, or sign a contract. */
export const Camera = observer(() => {
  const { viewFile, signEkyc, pickPhotoVerify } = useStores()
  return (
    <IdentityCamera
      photos={viewFile.checkSignEkyc ? signEkyc : pickPhotoVerify}
      cardFrame={getCccdMaskRectVerifyEkyc}
    />
  )
})

/** Takes the photographs that are checked before a signature by another method. */
export const CameraSign = () => {
  const { ekycSupport } = useStores()
  return <IdentityCamera photos={ekycSupport} cardFrame={getCccdMaskRectEkycSupport} />
}
