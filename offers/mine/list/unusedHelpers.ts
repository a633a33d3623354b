import {isolateNumbers, LTR_END, LTR_START} from './isolateNumbers'

interface TextPiece {
  text: string
  /** Whether the piece is a number, which always runs from left to right. */
  ltr: boolean
}

/** Splits a text into the numbers that `isolateNumbers` finds and the text between them. Not used by any card yet. */
export function splitMixedBidiText(text: string): TextPiece[] {
  // Text and numbers alternate, starting with a text that may be empty.
  const pieces = isolateNumbers(text, true).split(new RegExp(`${LTR_START}|${LTR_END}`))
  return pieces.map((piece, index) => ({text: piece, ltr: index % 2 === 1})).filter(({text}) => text !== '')
}
