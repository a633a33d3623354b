import type {HtmlBlock} from './parseHtml'
import {toMediaUrl} from './toMediaUrl'

/** Returns the URLs of all images in an answer, in order, to swipe through in the viewer. Emoji are left out. */
export const extractAllImages = (pieces: readonly HtmlBlock[], host: string): readonly string[] =>
  pieces.flatMap(piece => {
    if ('words' in piece) return []
    if (piece.tag !== 'img') return extractAllImages(piece.children, host)
    const address = toMediaUrl(piece.attributes.src, host)
    return address ? [address] : []
  })
