import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLeavingForm } from '@/components/dialogs/useQuestion'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { StepIndicator } from '@/components/layout/StepIndicator'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { EditContractStepOne } from '@/screens/contractEditor/EditContractStepOne'
import { EditContractStepThree } from '@/screens/contractEditor/EditContractStepThree'
import { EditContractStepTwo } from '@/screens/contractEditor/EditContractStepTwo'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'

const titleOf = ({ isFromFile, isNew }: EditContractStore) => {
  if (isFromFile) return 'editContract.editContractHeaderFromFile'
  return isNew ? 'listContract.addNewContractFromTemplate' : 'editContract.editContractHeader'
}

/**
 * The visit that this screen was opened for. A message may lead to another contract and its editor, on top of this one:
 * then there is nothing left to show here.
 */
const useVisit = (editor: EditContractStore) => {
  const navigation = useNavigation()
  const [isMine] = useState(() => editor.loads.join())
  useFocusEffect(
    useCallback(() => {
      if (!isMine()) navigation.goBack()
    }, [isMine, navigation]),
  )
  // The last step shows its file until the screen has gone.
  useEffect(
    () => () => {
      if (isMine()) editor.clearForm()
    },
    [editor, isMine],
  )
  return isMine
}

/** Writes a new contract from a template, or changes one that has not been sent yet, step by step. */
export const EditContract = observer(() => {
  const { editContractStrore: editor } = useStore()
  const navigation = useNavigation()
  const { fromViewFile } = useRoute<RouteOf<'EditContract'>>().params ?? {}
  const isMine = useVisit(editor)
  const { leave, question } = useLeavingForm(navigation.goBack)
  const keyboardHeight = useKeyboard()
  const { currentPosition, isFromFile } = editor

  const back = () => (currentPosition > 0 ? editor.set({ currentPosition: currentPosition - 1 }) : leave())
  /** The file view that led here shows the contract as it was. */
  const leaveSaved = () => navigation.dispatch(StackActions.pop(fromViewFile ? 2 : 1))

  if (!isMine()) return null
  const lastPosition = isFromFile ? 1 : 2
  const labels = ['editContract.step1', ...(isFromFile ? [] : ['editContract.step2']), 'editContract.step3']
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate(titleOf(editor))} onBackPress={back} />
      <StepIndicator labels={labels.map((label) => translate(label))} currentPosition={currentPosition} />
      <View style={[styles.fill, { marginBottom: keyboardHeight }]}>
        <View style={currentPosition === 0 ? styles.fill : styles.away}>
          <EditContractStepOne onCancel={leave} />
        </View>
        {!isFromFile && (
          <View style={currentPosition === 1 ? styles.fill : styles.away}>
            <EditContractStepTwo onBack={back} />
          </View>
        )}
        {currentPosition === lastPosition && <EditContractStepThree onBack={back} onSaved={leaveSaved} />}
      </View>
      {question}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  away: { display: 'none' },
})
