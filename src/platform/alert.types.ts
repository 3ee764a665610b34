export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' }

/** The system's dialog. Without buttons it has one that closes it. */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => void
