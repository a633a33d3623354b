import type {TextStyle} from 'react-native'

/** Browsers would begin a text by its own language: an English one on the left of an Arabic page. */
export const parentStart = {textAlign: 'start'} as unknown as TextStyle
