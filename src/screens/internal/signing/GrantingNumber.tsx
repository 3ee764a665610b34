import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from '@/components/basics/Text'
import { type RouteOf, type RouterName, SIGNING_METHOD } from '@/core/constants'
import { translate } from '@/core/i18n'
import type { Sheet } from '@/core/pageGeometry'
import { Icons } from '@/core/pictures'
import { useStore } from '@/core/storeContext'
import { NumberDialog } from '@/screens/internal/signing/NumberDialog'
import { SigningSteps } from '@/screens/internal/signing/SigningSteps'
import { SignatureItems } from '@/screens/signing/SignatureItems'
import { lettersIn, textIn } from '@/stores/internal/signing/documentNumber'

/** Only these write the number on the document. */
const KINDS = [SIGNING_METHOD.CLOUD_CA, SIGNING_METHOD.SIM_CA]

/** The places of the number and of what belongs to it, as they will be written. */
const NumberBoxes = observer(({ sheet }: { sheet: Sheet }) => {
  const { contractNumber } = useStore().viewFileStoreInternal
  return (
    <SignatureItems
      sheet={sheet}
      contentOf={(box) => {
        const { fontSize = 0, ...letters } = lettersIn(box)
        const size = fontSize * sheet.point
        return <Text text={textIn(box, contractNumber)} style={[letters, { fontSize: size, lineHeight: size * 1.3 }]} />
      }}
    />
  )
})

/** The user gives the open document its number, and signs it with that. */
export const GrantingNumber = observer(() => {
  const { params } = useRoute<RouteOf<typeof RouterName.GRANTING_NUMBER>>()
  const [isEditing, setEditing] = useState(false)
  return (
    <>
      <SigningSteps
        title={translate('signDocument.title')}
        kinds={KINDS}
        takesDefault={params.hasCheckDefaultCertificate}
        hasPicture={false}
        Boxes={NumberBoxes}
        actions={[{ tx: 'viewFile.editCN', icon: Icons.EDIT, onPress: () => setEditing(true) }]}
      />
      {isEditing && <NumberDialog onClose={() => setEditing(false)} />}
    </>
  )
})
