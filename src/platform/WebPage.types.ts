import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebPageSource = { uri: string; headers?: Record<string, string> } | { html: string }

export type WebPageHandle = { goBack: () => void; reload: () => void }

export type WebPageProps = {
  source: WebPageSource
  ref?: Ref<WebPageHandle>
  style?: StyleProp<ViewStyle>
  userAgent?: string
  /** Runs in the page once it has loaded. */
  injectedScript?: string
  /** The start and the end of each load, and every change of the address. */
  onNavigation?: (navigation: { url: string; loading: boolean }) => void
  /** Asked when the page wants to move to another address; false refuses it. */
  shouldLoad?: (url: string) => boolean
  /** What the page sent with `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void
  onError?: (description: string) => void
}
