/*
 * Hosts the four steps of the order and shows the one at the store's currentPosition. All four
 * pages stay mounted and the others are merely hidden, so effects in a page must check the
 * position themselves, as StepTwo and StepFour do. The pages share no props: position, order and
 * dialogs go through registerVelunaStore.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLeavingForm } from '@/components/dialogs/useQuestion'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { StepIndicator } from '@/components/layout/StepIndicator'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { StepFour } from '@/screens/registerVeluna/StepFour'
import { StepOne } from '@/screens/registerVeluna/StepOne'
import { StepThree } from '@/screens/registerVeluna/StepThree'
import { StepTwo } from '@/screens/registerVeluna/StepTwo'
import { WizardDialogs } from '@/screens/registerVeluna/WizardDialogs'

/**
 * The index here is the position used across the wizard, counted from 0: StepThree's
 * setCurrentPosition(3) opens StepFour, whose testID is page-4. Moving an entry means adapting the
 * position numbers in the pages and dialogs too. Each tx is also the React key, so it has to be
 * unique.
 */
const STEPS = [
  { tx: 'addSignature.choosePackage', Page: StepOne },
  { tx: 'addSignature.inputInformation', Page: StepTwo },
  { tx: 'addSignature.signContract', Page: StepThree },
  { tx: 'addSignature.acceptance', Page: StepFour },
]

/** Orders a Veluna certificate. Whoever leaves finds their order again at the step where it stands. */
export const RegisterVeluna = observer(() => {
  const { registerVelunaStore: store } = useStore()
  const { currentPosition, setCurrentPosition } = store
  const navigation = useNavigation()
  const isInFront = useIsFocused()
  const { leave, question } = useLeavingForm(navigation.goBack)

  // The returned resetForm runs as the effect's cleanup when the screen unmounts. React calls it
  // without an object before the dot, so it has to work detached from the store.
  useEffect(() => {
    void store.comp()
    return store.resetForm
  }, [store])

  // Back goes one step down, and at position 0 it goes to leave() from useLeavingForm. The dialogs
  // are rendered just while this screen has focus, so they don't lie over a document screen opened
  // from one of the steps.
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate('addSignature.registerVeluna')}
        onBackPress={() => (currentPosition ? setCurrentPosition(currentPosition - 1) : leave())}
      />
      <StepIndicator labels={STEPS.map(({ tx }) => translate(tx))} currentPosition={currentPosition} />
      {STEPS.map(({ tx, Page }, position) => (
        // What was typed on a page stays while another one shows.
        <View
          key={tx}
          style={position === currentPosition ? styles.page : styles.hidden}
          testID={`page-${position + 1}`}
        >
          <Page />
        </View>
      ))}
      {isInFront && <WizardDialogs onLeave={navigation.goBack} />}
      {question}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F9F9F9 },
  page: { flex: 1 },
  hidden: { display: 'none' },
})
