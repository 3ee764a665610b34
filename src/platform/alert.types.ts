export type AlertButton = {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export type AlertOptions = {
  /** Whether a tap outside or the back key closes it; otherwise only its buttons do. */
  cancelable?: boolean
  /** It was closed without a button: a phone does so, whatever `cancelable` says, to show the next one. */
  onDismiss?: () => void
}

/** The system's own dialog. Without buttons it gets a single "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
