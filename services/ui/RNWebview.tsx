import {WebPage} from '@app/ui/WebPage'
import {useState} from 'react'
import {ScrollView, type StyleProp, View, type ViewStyle} from 'react-native'
import {htmlPage} from './htmlPage'

export interface RNWebviewProps {
  content: unknown
  /** "auto" follows the text's own height. */
  height?: number | 'auto'
  initHeight?: number
  returnAutoHeight?: (height: number) => void
  /** A tapped link never takes the text's place: its owner opens it. */
  onLink?: (url: string) => void
  style?: StyleProp<ViewStyle>
  opacity?: number
}

/** A text of the cloud's with HTML in it, as high as it needs. */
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
  if (page.content !== content || !page.html) setPage({...first, html: htmlPage(content)})
  const isAuto = height === 'auto'

  const hear = (text: string) => {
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
          onMessage={hear}
          onLink={onLink}
          style={{height: page.measured, opacity: opacity || 0.99}}
        />
      </ScrollView>
    </View>
  )
}
