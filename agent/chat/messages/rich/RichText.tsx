import {useTheme} from '@app/kits/agent/theme'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {Text} from 'react-native'
import {openUrl} from '../../../core/bridge'
import {showOpenFailure} from '../../../core/showOpenFailure'
import {FileCard} from '../files/FileCard'
import {EmojiImage} from './EmojiImage'
import {extractAllImages} from './extractAllImages'
import {HtmlView, type HtmlViewProps} from './HtmlView'
import {ImageThumb} from './ImageThumb'
import {parseHtml} from './parseHtml'
import {parseSizeStyle} from './parseSizeStyle'
import {toMediaUrl} from './toMediaUrl'
import {VideoThumb} from './VideoThumb'

export interface RichTextProps {
  html: string
  /** Prepended to relative URLs. */
  host?: string
  /** Whether the answer is from the history. Its files can no longer be downloaded. */
  isHistory?: boolean
  /** Margin above and below a paragraph. */
  paragraphMargin?: number
}

const headingSizes = {h1: 32, h2: 24, h3: 18, h4: 16, h5: 14, h6: 12}

/**
 * Renders an HTML answer with native components, so that no script in it can run. Images, videos and files open in
 * their viewers.
 */
export function RichText({html, host = '', isHistory = false, paragraphMargin = 5}: RichTextProps) {
  const {colors} = useTheme()
  const blocks = parseHtml(html)
  const images = extractAllImages(blocks, host)

  const headings = Object.entries(headingSizes).map(([tag, size]) => [tag, {...getTextSize(size), fontWeight: 'bold'}])
  const styles: HtmlViewProps['styles'] = {
    ...Object.fromEntries(headings),
    text: {...getTextSize(14), color: colors.c40},
    p: {marginVertical: scaleElementSize(paragraphMargin)},
    a: {color: colors.c32},
  }

  const elements: HtmlViewProps['elements'] = {
    img({src}) {
      const url = toMediaUrl(src, host)
      return url ? <ImageThumb url={url} imageUrls={images} /> : null
    },
    video({src}) {
      const url = toMediaUrl(src, host)
      // `lastMedia` leaves out the bottom margin, also if something follows the video.
      return url ? <VideoThumb url={url} lastMedia /> : null
    },
    filecomponent({type = '', filename = '', filesize, 'data-url': url}) {
      const fileSize = Number(filesize) || 0
      return <FileCard item={{type, dataUrl: toMediaUrl(url, host), fileName: filename, fileSize, isHistory}} />
    },
    emoji({src, style}, character) {
      const url = toMediaUrl(src, host)
      if (url) return <EmojiImage item={{content: url, style: parseSizeStyle(style)}} />
      return character ? <Text style={{fontSize: 16}}>{character}</Text> : null
    },
  }

  return (
    <HtmlView
      blocks={blocks}
      styles={styles}
      elements={elements}
      lineColor={colors.c53}
      onLink={address => openUrl(address).catch(showOpenFailure)}
    />
  )
}

const getTextSize = (size: number) => ({
  fontSize: scaleElementSize(size),
  lineHeight: scaleElementSize(size * 1.5),
})
