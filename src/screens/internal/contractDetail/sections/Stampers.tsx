/*
 * Lists the people who stamp the document and, after a refusal, offers its author two ways on. The
 * swap button stores the person in `changed`, which opens the people picker, and the choice made
 * there goes to `changeStamper`. The delete button asks for confirmation first and then calls
 * `skipStamper`. Both calls get the detail store along with the person concerned.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { PeoplePicker } from '@/components/dialogs/PeoplePicker'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { InfoRow } from '@/components/layout/InfoRow'
import { AppColors, ContractStatus } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import { stampers } from '@/screens/internal/contractActions/PeoplePickers'
import { ActedOn } from '@/screens/internal/contractDetail/sections/People'
import { StepCard } from '@/screens/internal/contractDetail/sections/StepCard'
import { stamperWord } from '@/screens/internal/contractDetail/sections/stepWords'
import type { FlowUser } from '@/stores/contractDetail/types'
import { changeStamper, skipStamper } from '@/stores/internal/contractDetail/stampers'

/** Those who stamp the document. Its author finds somebody else for one who refused, or goes on without them. */
export const Stampers = observer(() => {
  const { detailContractStoreInternal: detail, loginStore } = useStore()
  const { contract, listMarkers } = detail
  // The stamper to be replaced. Its presence alone keeps the picker open, so the picker cannot be
  // shown without somebody to replace, and closing it means setting this back to undefined.
  const [changed, setChanged] = useState<FlowUser>()
  const { ask, question } = useQuestion()
  // Both conditions concern the whole document: it must stand refused at stamping, and the user
  // must be its creator. The person's own status is checked for each row below.
  const mayAct = contract.status === ContractStatus.REFUSE_TO_STAMP && contract.createdBy === loginStore.userId
  // Holds on to the person whose button was pressed, so the confirmation acts on that row.
  const skip = (person: FlowUser) =>
    ask({
      title: translate('common.confirm'),
      message: translate('detailContract.removeMarkerUserMessage'),
      cancelText: translate('common.skip'),
      confirmText: translate('alert.OK'),
      // `void` discards what `skipStamper` returns, so the dialog gets nothing to wait for.
      onConfirm: () => void skipStamper(detail, person),
    })
  // The picker stands outside the rows, one for the whole list. Its `onSubmit` takes only the
  // first person picked, which goes with `isSingle`, and hands the result of `changeStamper` back
  // to the picker.
  return (
    <>
      <Rows items={listMarkers} keyOf={({ userId }) => userId}>
        {(person) => {
          // With one stamper done and another refused, only the one who refused gets the two
          // buttons.
          const canBeReplaced = mayAct && person.status === STEP.REFUSED
          return (
            <StepCard
              name={person.userName}
              word={stamperWord(contract.status, person)}
              aside={
                canBeReplaced && (
                  <Button
                    icon={Icons.SWAP_USER}
                    labelTx="detailContract.changeUserMarker"
                    onPress={() => setChanged(person)}
                  />
                )
              }
            >
              <InfoRow label={translate('detailContract.signer')} value={person.enterpriseName} />
              <InfoRow label={translate('detailContract.roleSign')} value={translate('contractType.stamped')} />
              <InfoRow label={translate('detailContract.content')} value={person.comment} />
              <ActedOn person={person} />
              <View style={styles.contact}>
                <View style={styles.fill}>
                  <InfoRow
                    label={translate('detailContract.contact')}
                    value={joined(person.userEmail, person.userPhone)}
                  />
                </View>
                {canBeReplaced && (
                  <Button icon={Icons.DELETE_V2} labelTx="detailContract.skipStamper" onPress={() => skip(person)} />
                )}
              </View>
            </StepCard>
          )
        }}
      </Rows>
      {question}
      {changed && (
        <PeoplePicker
          {...stampers}
          title={translate('detailContract.changeUserMarker')}
          hint={translate('detailContract.hintInputInformation')}
          isSingle
          submitQuestion={translate('detailContract.changeUserMarkerMessage')}
          onClose={() => setChanged(undefined)}
          onSubmit={([next]) => changeStamper(detail, changed, next.id)}
        />
      )}
    </>
  )
})

/**
 * `labelTx` is a key and not yet a translated text. It also serves as the `testID`, so tests find
 * a button in the same way whatever the language.
 */
type ButtonProps = { icon: typeof Icons.SWAP_USER; labelTx: string; onPress: () => void }

const Button = ({ icon, labelTx, onPress }: ButtonProps) => (
  <IconButton
    icon={icon}
    tintColor={AppColors.color_6B7280}
    iconStyle={perfectSize(20, 20)}
    label={translate(labelTx)}
    onPress={onPress}
    testID={labelTx}
  />
)

/**
 * `fill` gives the contact the remaining width, so the delete button stays at the end of the line.
 */
const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
})
