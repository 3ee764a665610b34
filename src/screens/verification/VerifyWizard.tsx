/*
 * Walks the user through a list of steps under a shared app bar, step bar and leave question.
 * position picks the step that is drawn; furthest remembers how far the user has come and decides
 * which extra steps the bar lists. A step moves on through onNext, while the app bar and the back
 * key share back, which asks before leaving from the first step.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { AboveKeyboard } from '@/components/layout/AboveKeyboard'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { CrossButton } from '@/components/layout/CrossButton'
import { StepIndicator } from '@/components/layout/StepIndicator'
import { AppColors } from '@/core/constants'
import { globalLoading } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { useBackKey } from '@/platform/backKey'
import type { StepProps } from '@/screens/verification/steps'

type Step = {
  label: string
  Step: ComponentType<StepProps>
  /** Only some need it: the bar shows it once the user has come to it. */
  isExtra?: boolean
}
type Props = {
  /** The group of the wizard's texts. */
  texts: 'verifyCTS' | 'verifyEKYC'
  /**
   * Must hold at least one step, since steps[position] is taken apart on the first render.
   */
  steps: Step[]
}

/** The frame of both ways to prove an identity. */
export const VerifyWizard = observer(({ texts, steps }: Props) => {
  const { text } = useEdition()
  const { profile, verifySubject } = useStores()
  const navigation = useNavigation()
  const [position, setPosition] = useState(0)
  const [furthest, setFurthest] = useState(0)
  const { ask, question } = useQuestion()
  // Hands close to React as the cleanup, so it runs when the wizard unmounts and not when it
  // opens.
  useEffect(() => verifySubject.close, [verifySubject])

  const leave = (message: 'titleNotification' | 'titleNotificationUpdate') =>
    ask({
      title: text(`${texts}.notification`),
      message: text(`${texts}.${message}`),
      cancelText: text(`${texts}.cancel`),
      confirmText: text(`${texts}.confirm`),
      onConfirm: navigation.goBack,
      testID: 'leave-verification',
    })
  // Furthest only grows, and back leaves it alone. onNext caps its target at the last index: with
  // three steps, position 2 gives min(3, 2) = 2 and the last step stays.
  const goTo = (next: number) => {
    setPosition(next)
    setFurthest(Math.max(furthest, next))
  }
  const back = () => {
    // What was just sent is answered where it was sent from.
    if (globalLoading.isShown) return true
    if (position) setPosition(position - 1)
    else leave(profile.dataUnidentifiedObject ? 'titleNotificationUpdate' : 'titleNotification')
    return true
  }
  useBackKey(back)

  const { Step } = steps[position]
  // Hidden steps lie beyond furthest, so position is the same index here as in steps. With four
  // steps and index 2 extra, furthest 1 shows 0, 1 and 3; once the user reaches 2 it stays listed,
  // even after going back.
  const shown = steps.filter(({ isExtra }, at) => !isExtra || at <= furthest)
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={text(`${texts}.${texts}`)}
        onBackPress={back}
        action={<CrossButton onPress={() => leave('titleNotification')} />}
      />
      <StepIndicator labels={shown.map(({ label }) => label)} currentPosition={position} />
      <AboveKeyboard style={styles.step}>
        <Step onNext={() => goTo(Math.min(position + 1, steps.length - 1))} />
      </AboveKeyboard>
      {question}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  step: { flex: 1 },
})
