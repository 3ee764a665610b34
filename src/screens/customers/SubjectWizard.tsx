/*
 * Leads the user through the steps of a subject form, drawing one step at a time. Position, error
 * and loading state come from the form that `useSubjectForm` finds, so the caller gives only the
 * steps, the last buttons and what to do on retry and on leaving. An error replaces the whole form
 * by a retry view.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType, ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { LoadingView } from '@/components/dialogs/Loading'
import { useLeavingForm } from '@/components/dialogs/useQuestion'
import { AboveKeyboard } from '@/components/layout/AboveKeyboard'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { StepIndicator } from '@/components/layout/StepIndicator'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useSubjectForm } from '@/screens/customers/formFields'

type Props = {
  title: string
  /** `nextTx`: key of what the button to the next step says, where it isn't the usual word. */
  steps: { tx: string; Step: ComponentType; nextTx?: string }[]
  /** What the last step ends with. */
  lastButtons: ReactNode
  /** They stay above the keyboard. */
  keepsButtons?: boolean
  /**
   * Called from the retry view, which stands in place of the steps while the form has an error.
   */
  onRetry: () => void
  /** The user leaves, knowing that nothing is kept. */
  onLeave: () => void
}

/** The frame of the form about a person or an enterprise: its steps, the way through them, and the way out. */
export const SubjectWizard = observer(({ title, steps, lastButtons, keepsButtons, onRetry, onLeave }: Props) => {
  const form = useSubjectForm()
  // The app bar and the first step's cancel button share `leave`, so both ways out go through the
  // same question.
  const { leave, question } = useLeavingForm(onLeave, !form.error)
  // With the keyboard up, the button bar is hidden unless `keepsButtons` is set, which leaves more
  // room for the fields.
  const isTyping = useKeyboard() > 0
  const { currentPosition: position } = form
  // Positions count from 0 and must lie within `steps`, as this is read even when an error is
  // shown. With three steps, 0 has cancel and next, 1 has back and next, and 2 has back and
  // `lastButtons`. The position is also the key of the `ScrollView`, so each step starts at the
  // top, and what a step keeps in local state is lost on leaving it.
  const { Step, nextTx = 'common.continue' } = steps[position]

  // The question and the loading view stand outside the choice between form and error, so they can
  // appear over either.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} onBackPress={leave} />
      {form.error ? (
        <RetryView message={form.error} onRetry={onRetry} />
      ) : (
        <AboveKeyboard style={styles.fill}>
          <StepIndicator
            labels={steps.map(({ tx }) => translate(tx))}
            currentPosition={position}
            onPress={form.setCurrentPosition}
          />
          <ScrollView
            key={position}
            style={styles.fill}
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
          >
            <Step />
          </ScrollView>
          {(keepsButtons || !isTyping) && (
            <ButtonBar>
              <OutlinedButton
                label={translate(position ? 'common.back' : 'verifySubject.cancel')}
                onPressed={() => (position ? form.setCurrentPosition(position - 1) : leave())}
                testID="previous-step"
              />
              {position === steps.length - 1 ? (
                lastButtons
              ) : (
                <FilledButton
                  label={translate(nextTx)}
                  onPressed={() => form.setCurrentPosition(position + 1)}
                  testID="next-step"
                />
              )}
            </ButtonBar>
          )}
        </AboveKeyboard>
      )}
      {question}
      {form.isShowLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(16), paddingTop: 0 },
})
