import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { useEffectEvent } from '@/platform/useEffectEvent'
import type { WebPageProps, WebPageSource } from '@/platform/WebPage.types'

const BRIDGE = '<script>ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), "*") }</script>'

/** A frame sends no headers of the app's and takes no scripts from it: a page that needs either is read first. */
const readPage = async (source: WebPageSource, script: string) => {
  const tail = `<script>${script}</script>`
  if ('html' in source) return BRIDGE + source.html + tail
  if (!source.headers) return undefined
  const page = await (await fetch(source.uri, { headers: source.headers })).text()
  return `<base href="${encodeURI(source.uri)}">${BRIDGE}${page}${tail}`
}

/**
 * The frame has an origin of its own, so that its page can neither read nor change the app. For the same reason its
 * address is unknown here: pages of the local service tell it by a message `{ type: 'parvela:navigation', url }`.
 */
const Frame = ({ source, ref, injectedScript = '', onNavigation, shouldLoad, onMessage, onError }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const start = 'uri' in source ? source.uri : 'about:blank'
  const visited = useRef<string[]>([])
  const here = () => visited.current.at(-1) ?? start

  const open = async (url: string) => {
    if (here() !== url || !visited.current.length) visited.current.push(url)
    onNavigation?.({ url, loading: true })
    try {
      const page = url === start ? await readPage(source, injectedScript) : undefined
      if (!frame.current) return
      if (page) frame.current.srcdoc = page
      else {
        frame.current.removeAttribute('srcdoc')
        frame.current.src = url
      }
    } catch (error) {
      onNavigation?.({ url, loading: false })
      onError?.(String(error))
    }
  }

  const receive = useEffectEvent(({ data, source: sender }: MessageEvent) => {
    if (!frame.current || sender !== frame.current.contentWindow) return
    if (typeof data === 'string') return onMessage?.(data)
    if (data?.type !== 'parvela:navigation' || data.url === 'about:srcdoc') return
    const url = String(data.url)
    if (shouldLoad?.(url) === false) {
      frame.current.src = 'about:blank'
      return
    }
    if (url !== here()) visited.current.push(url)
    onNavigation?.({ url, loading: true })
  })
  const begin = useEffectEvent(() => open(start))
  useEffect(() => {
    window.addEventListener('message', receive)
    begin()
    return () => window.removeEventListener('message', receive)
  }, [])

  useImperativeHandle(ref, () => ({
    goBack: () => {
      if (visited.current.length < 2) return
      visited.current.pop()
      open(here())
    },
    reload: () => open(here()),
  }))

  return (
    <iframe
      ref={frame}
      title="WebPage"
      sandbox="allow-scripts allow-forms"
      style={{ flex: 1, width: '100%', border: 'none' }}
      // The empty frame also loads, before anything was asked for.
      onLoad={() => visited.current.length && onNavigation?.({ url: here(), loading: false })}
    />
  )
}

export const WebPage = ({ style, ...page }: WebPageProps) => (
  <View style={[{ flex: 1 }, style]}>
    <Frame key={JSON.stringify(page.source)} {...page} />
  </View>
)
