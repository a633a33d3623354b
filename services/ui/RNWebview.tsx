import {useOnChange} from '@app/ui/useOnChange'
import {WebPage} from '@app/ui/WebPage'
import {useState} from 'react'
import {ScrollView, type StyleProp, View, type ViewStyle} from 'react-native'
import {buildHtmlPage} from './buildHtmlPage'

export interface RNWebviewProps {
  content: unknown
  /** "auto" fits the height of the content. */
  height?: number | 'auto'
  initHeight?: number
  returnAutoHeight?: (height: number) => void
  /** Called when a link is tapped. The link never replaces the content, so the parent has to open it. */
  onLink?: (url: string) => void
  style?: StyleProp<ViewStyle>
  /** Opacity of the web view. 0 counts as not set. */
  opacity?: number
}

/**
 * Default opacity. A value slightly below 1 is a common workaround for crashes on Android when a screen with a web view
 * slides in or out.
 */
const ALMOST_OPAQUE = 0.99

/** Web view for a text from the server that contains HTML. It is as high as its content by default. */
export function RNWebview({
  content,
  height = 'auto',
  initHeight,
  returnAutoHeight,
  onLink,
  style,
  opacity,
}: RNWebviewProps) {
  const initialHeight = initHeight || 10
  // Kept in state, because each call returns a different page, with a new nonce, and would reload the web view.
  const [html, setHtml] = useState(() => buildHtmlPage(content))
  const [contentHeight, setContentHeight] = useState(initialHeight)
  useOnChange(content, () => {
    setHtml(buildHtmlPage(content))
    setContentHeight(initialHeight)
  })
  const isAuto = height === 'auto'

  /** Receives the height that the page measures. */
  const handleMessage = (text: string) => {
    const newHeight = Number(text)
    if (!Number.isFinite(newHeight) || newHeight <= 0) return
    setContentHeight(newHeight)
    returnAutoHeight?.(newHeight)
  }
  return (
    <View style={[{height: isAuto ? contentHeight : height}, style]}>
      <ScrollView nestedScrollEnabled bounces={false} showsVerticalScrollIndicator={false} scrollEnabled={!isAuto}>
        <WebPage
          html={html}
          onMessage={handleMessage}
          onLink={onLink}
          style={{height: contentHeight, opacity: opacity || ALMOST_OPAQUE}}
        />
      </ScrollView>
    </View>
  )
}
