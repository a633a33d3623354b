import {mediaAddress} from './mediaAddress'
import type {Piece} from './readHtml'

/** Returns the URLs of all images in an answer, in order, to swipe through in the viewer. Emoji are left out. */
export const extractAllImages = (pieces: readonly Piece[], host: string): readonly string[] =>
  pieces.flatMap(piece => {
    if ('words' in piece) return []
    if (piece.tag !== 'img') return extractAllImages(piece.pieces, host)
    const address = mediaAddress(piece.attributes.src, host)
    return address ? [address] : []
  })
