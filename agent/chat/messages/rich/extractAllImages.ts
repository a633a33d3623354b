import type {HtmlBlock} from './parseHtml'
import {toMediaUrl} from './toMediaUrl'

/** Returns the URLs of all images in an answer, in order, to swipe through in the viewer. Emoji are left out. */
export const extractAllImages = (blocks: readonly HtmlBlock[], host: string): readonly string[] =>
  blocks.flatMap(block => {
    if ('inlines' in block) return []
    if (block.tag !== 'img') return extractAllImages(block.children, host)
    const address = toMediaUrl(block.attributes.src, host)
    return address ? [address] : []
  })
