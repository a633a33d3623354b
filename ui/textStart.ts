import type {TextStyle} from 'react-native'

/** Aligns text to the start. Phones mirror "left" by themselves in RTL layouts. */
export const textStart = (_isRTL: boolean): TextStyle['textAlign'] => 'left'
