/*
 * Puts the native web view behind the app's own props and cuts its events down to an address, a
 * loading flag or a text. A move to another address is allowed unless `shouldLoad` refuses it. The
 * injected script gets a closing `true`, so that it ends in a plain value whatever its own last
 * line gives.
 */
import type { Ref } from 'react'
import { WebView } from 'react-native-webview'
import type { WebPageProps } from '@/platform/WebPage.types'

export const WebPage = ({ source, ref, style, userAgent, injectedScript, ...handlers }: WebPageProps) => {
  const { onNavigation, shouldLoad, onMessage, onError } = handlers
  return (
    <WebView
      ref={ref as Ref<WebView>}
      source={source}
      style={style}
      userAgent={userAgent}
      injectedJavaScript={injectedScript && `${injectedScript}\n;true`}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      onNavigationStateChange={({ url, loading }) => onNavigation?.({ url, loading })}
      onShouldStartLoadWithRequest={({ url }) => shouldLoad?.(url) ?? true}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onError={({ nativeEvent: { url, description } }) => {
        // A load that fails changes no navigation state, yet it has ended.
        onNavigation?.({ url, loading: false })
        // Comes second, so the owner already knows that the load has ended.
        onError?.(description)
      }}
    />
  )
}
