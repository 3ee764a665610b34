/*
 * Loads the details of the issued certificate when the wizard reaches position 3 and shows them
 * beside the handover minutes. The user ticks the confirmation, which enables the button, and the
 * button then approves the handover. If the order already stands at HAND_OVER the box is ticked
 * and fixed, and the same button calls startInterval instead.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState } from 'react'
import { View } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { RetryView } from '@/components/basics/RetryView'
import { FileRow } from '@/components/documents/FileRow'
import { InfoRow } from '@/components/layout/InfoRow'
import { VELUNA_ORDER_STATUS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { Section, StepPage } from '@/screens/registerVeluna/StepPage'

const { HAND_OVER, DONE } = VELUNA_ORDER_STATUS

/** The issued certificate, which the user checks and takes over. */
export const StepFour = observer(() => {
  const { registerVelunaStore: store } = useStore()
  const { currentPosition, statusProccess, detailOrder } = store
  const navigation = useNavigation()
  // Whether a reading has finished is kept apart from what it brought. Without isRead, an empty
  // detailOrder would show the retry view even before the first answer.
  const [isConfirmed, setConfirmed] = useState(false)
  const [isRead, setRead] = useState(false)
  const isAccepted = statusProccess === HAND_OVER

  // The flag is cleared first, so the retry view goes away while a new attempt runs. It is set
  // again once getDetailsOrder resolves, and an order that is still empty then brings the retry
  // view back.
  const read = useCallback(async () => {
    setRead(false)
    await store.getDetailsOrder()
    setRead(true)
  }, [store])
  // The page is mounted from the start of the wizard, so without the position check the details
  // would be asked for before this step is reached. They are read anew each time the user comes
  // back to it.
  useEffect(() => {
    if (currentPosition === 3) void read()
  }, [read, currentPosition])

  // Without a file the user stays on this page. The viewer takes the content under the name
  // base64, hence the renaming of contentsByte.
  const openMinutes = async () => {
    const file = await store.viewHandoverMinutes()
    if (!file) return
    const { fileName, contentsByte: base64 } = file
    navigation.navigate('DetailAcceptanceMinutes', { data: { fileName, base64, type: 'PDF' } })
  }

  // Emptiness is told by the number of keys, so detailOrder has to be an object even before
  // anything has come: {} counts as empty, while null would throw.
  return (
    <StepPage
      buttonText={translate('cloudCA.acceptanceConfirmation')}
      isEnabled={isConfirmed || isAccepted}
      onNext={() => (isAccepted ? store.startInterval('') : store.approvedHandOver())}
    >
      <Section tx="listCustomerMenu.informationRegisterAccount">
        {/* It may not have come, and the user is to confirm what it says. */}
        {isRead && currentPosition === 3 && !Object.keys(detailOrder).length && (
          <RetryView messageTx="common.systemError" onRetry={read} />
        )}
        <View>
          <InfoRow label={translate('cloudCA.serialNumber')} value={detailOrder.serialNumber} />
          <InfoRow label={translate('listSigningMethod.issuer')} value={detailOrder.issuer} />
          <InfoRow label={translate('cloudCA.informationSubscription')} value={detailOrder.subject} />
          <InfoRow label={translate('cloudCA.dateStart')} value={detailOrder.fromDate} />
          <InfoRow label={translate('cloudCA.dateEnd')} value={detailOrder.toDate} />
        </View>
      </Section>
      <Section tx="cloudCA.testRecords">
        <FileRow file={{ fileName: `${translate('cloudCA.testRecords')}.pdf` }} onPress={openMinutes} />
      </Section>
      <CommonCheckBox
        label={translate('cloudCA.confirmInformation')}
        isChecked={isConfirmed || isAccepted || statusProccess === DONE}
        onPress={() => setConfirmed(!isConfirmed)}
        disabled={isAccepted}
      />
    </StepPage>
  )
})
