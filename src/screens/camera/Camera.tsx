import { observer } from 'mobx-react-lite'
import { useEdition } from '@/core/edition'
import { useStore } from '@/core/storeContext'
import { getCccdMaskRectEkycSupport, getCccdMaskRectVerifyEkyc } from '@/screens/camera/ekycCaptureGeometry'
import { IdentityCamera } from '@/screens/camera/IdentityCamera'

/** Takes the photographs that verify an account, or sign a contract. */
export const Camera = observer(() => {
  const { viewFile, signEkyc, pickPhotoVerify } = useEdition().stores(useStore())
  return (
    <IdentityCamera
      photos={viewFile.checkSignEkyc ? signEkyc : pickPhotoVerify}
      cardFrame={getCccdMaskRectVerifyEkyc}
    />
  )
})

/** Takes the photographs that are checked before a signature by another method. */
export const CameraSign = () => {
  const { ekycSupport } = useEdition().stores(useStore())
  return <IdentityCamera photos={ekycSupport} cardFrame={getCccdMaskRectEkycSupport} />
}
