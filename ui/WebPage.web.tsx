import {useEffect, useEffectEvent, useRef} from 'react'
import {View} from 'react-native'
import {handlePageMessage} from './pageMessage'
import type {WebPageProps} from './WebPage'

/** In browsers, an iframe without access to the page around it. Only messages from this iframe are handled. */
export function WebPage({html, onMessage, onLink, style}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const handleMessage = useEffectEvent(({source, data}: MessageEvent) => {
    if (source === frame.current?.contentWindow) handlePageMessage(data, {onMessage, onLink})
  })
  useEffect(() => {
    const listen = (event: MessageEvent) => handleMessage(event)
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])
  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="text"
        sandbox="allow-scripts"
        srcDoc={html}
        style={{width: '100%', height: '100%', border: 0}}
      />
    </View>
  )
}
