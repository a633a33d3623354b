import {isolateNumbers} from './isolateNumbers'

/** The numbers that `isolateNumbers` finds in a text, and what stands between them, as pieces. No card draws them yet. */
export const splitMixedBidiText = (text: string): {text: string; ltr: boolean}[] =>
  isolateNumbers(text, true)
    .split(/\u202A|\u202C/)
    .map((piece, place) => ({text: piece, ltr: place % 2 === 1}))
    .filter(piece => piece.text)
