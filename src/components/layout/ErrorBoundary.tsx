/*
 * Catches errors thrown while its children are drawn and shows a message with a back button
 * instead. The error in its state decides which of the two is drawn. As with any React boundary,
 * errors in event handlers or in promises don't get here.
 */
import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { CodeNotLoaded } from '@/components/layout/later'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { logError } from '@/platform/monitoring'

type Props = { children: ReactNode; onLeave?: () => void }

/** What cannot be drawn leaves a plain message and a way back, never a white page. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  state: { error?: Error } = {}

  static getDerivedStateFromError = (error: Error) => ({ error })

  /**
   * Runs once the message is up, and so before the user can go back and have the children drawn
   * again.
   */
  componentDidCatch(error: Error) {
    logError(error, 'drawing a screen')
    if (error instanceof CodeNotLoaded) error.forget()
  }

  /**
   * The owner hears first, so that it can change what the children are. Clearing the error then
   * draws them anew; if they fail again, the message returns.
   */
  private leave = () => {
    this.props.onLeave?.()
    this.setState({ error: undefined })
  }

  render() {
    const { error } = this.state
    if (!error) return this.props.children
    return (
      <View style={styles.page} testID="screen-failed">
        <Text
          tx={error instanceof CodeNotLoaded ? 'common.noInternetConnection' : 'errors.errorAll'}
          style={styles.message}
        />
        <View style={styles.row}>
          <FilledButton label={translate('common.back')} onPressed={this.leave} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, justifyContent: 'center', padding: 24, backgroundColor: AppColors.color_FFFFFF },
  message: { textAlign: 'center', fontSize: 16, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
  row: { flexDirection: 'row', marginTop: 24 },
})
