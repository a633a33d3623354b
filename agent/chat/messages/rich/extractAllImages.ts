import {mediaAddress} from './mediaAddress'
import type {Piece} from './readHtml'

/** The addresses of an answer's pictures, in order, so that a viewer can go from one to the next. Emoji don't count. */
export const extractAllImages = (pieces: readonly Piece[], host: string): readonly string[] =>
  pieces.flatMap(piece => {
    if ('words' in piece) return []
    if (piece.tag !== 'img') return extractAllImages(piece.pieces, host)
    const address = mediaAddress(piece.attributes.src, host)
    return address ? [address] : []
  })
