import {useTheme} from '@app/kits/agent/theme'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {textStart} from '@app/ui/textStart'
import {Text, type TextStyle} from 'react-native'
import {openUrl} from '../../../core/bridge'
import {tellNotOpened} from '../../../core/tellNotOpened'
import {FileCard} from '../files/FileCard'
import {EmojiImage} from './EmojiImage'
import {extractAllImages} from './extractAllImages'
import {ImageThumb} from './ImageThumb'
import {mediaAddress} from './mediaAddress'
import {parseSizeStyle} from './parseSizeStyle'
import {RichView, type RichViewProps} from './RichView'
import {readHtml} from './readHtml'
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

const sizes = {h1: 32, h2: 24, h3: 18, h4: 16, h5: 14, h6: 12}

/**
 * Renders an HTML answer with native components, so that nothing in it can run. Images, videos and files open in their
 * viewers.
 */
export function RichText({html, host = '', isHistory = false, paragraphMargin = 5}: RichTextProps) {
  const {colors, isRTL} = useTheme()
  const pieces = readHtml(html)
  const images = extractAllImages(pieces, host)

  const text = (size: number, more?: TextStyle): TextStyle => ({
    fontSize: scaleElementSize(size),
    lineHeight: scaleElementSize(size * 1.5),
    ...more,
  })
  const headings = Object.entries(sizes).map(([tag, size]) => [tag, text(size, {fontWeight: 'bold'})])
  const styles: RichViewProps['styles'] = {
    ...Object.fromEntries(headings),
    text: text(14, {color: colors.c40, textAlign: textStart(isRTL)}),
    p: {marginVertical: scaleElementSize(paragraphMargin)},
    a: {color: colors.c32},
  }

  const elements: RichViewProps['elements'] = {
    img({src}) {
      const url = mediaAddress(src, host)
      return url && <ImageThumb url={url} imageUrls={images} index={999} />
    },
    video({src}) {
      const url = mediaAddress(src, host)
      return url && <VideoThumb url={url} lastMedia />
    },
    filecomponent({type = '', filename = '', filesize, 'data-url': address}) {
      const file = {type, dataUrl: mediaAddress(address, host), fileName: filename, fileSize: Number(filesize) || 0}
      return <FileCard item={{...file, isHistory}} />
    },
    emoji({src, style}, words) {
      const content = mediaAddress(src, host)
      if (content) return <EmojiImage item={{content, style: parseSizeStyle(style)}} />
      return words && <Text style={{fontSize: 16}}>{words}</Text>
    },
  }

  return (
    <RichView
      pieces={pieces}
      styles={styles}
      elements={elements}
      lineColor={colors.c53}
      onLink={address => openUrl(address).catch(tellNotOpened)}
    />
  )
}
