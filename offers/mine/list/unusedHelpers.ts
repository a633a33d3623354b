import {isolateNumbers} from './isolateNumbers'

/** Splits a text into the numbers that `isolateNumbers` finds and the text between them. Not used by any card yet. */
export const splitMixedBidiText = (text: string): {text: string; ltr: boolean}[] =>
  isolateNumbers(text, true)
    .split(/\u202A|\u202C/)
    .map((piece, index) => ({text: piece, ltr: index % 2 === 1}))
    .filter(piece => piece.text)
