import { StatusBar } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** How far a bar that draws under the status bar must keep its content down. */
export const useStatusBarHeight = () => useSafeAreaInsets().top || StatusBar.currentHeight || 0
