import { View, type ViewProps } from 'react-native'
import { useKeyboard } from '@/components/layout/useKeyboard'

/** What is on it moves up while the on-screen keyboard is open. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => {
  const keyboard = useKeyboard()
  return <View style={[style, { paddingBottom: keyboard }]} {...props} />
}
