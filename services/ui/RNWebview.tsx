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
  opacity?: number
}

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
  const first = {content, html: '', measured: initHeight || 10}
  const [page, setPage] = useState(first)
  if (page.content !== content || !page.html) setPage({...first, html: buildHtmlPage(content)})
  const isAuto = height === 'auto'

  const handleMessage = (text: string) => {
    const measured = Number(text)
    if (!Number.isFinite(measured) || measured <= 0) return
    setPage(page => ({...page, measured}))
    returnAutoHeight?.(measured)
  }
  return (
    <View style={[{height: isAuto ? page.measured : height}, style]}>
      <ScrollView nestedScrollEnabled bounces={false} showsVerticalScrollIndicator={false} scrollEnabled={!isAuto}>
        <WebPage
          html={page.html}
          onMessage={handleMessage}
          onLink={onLink}
          style={{height: page.measured, opacity: opacity || 0.99}}
        />
      </ScrollView>
    </View>
  )
}
