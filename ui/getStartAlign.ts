import type {TextStyle} from 'react-native'

/** Returns the alignment of text to the start. Phones mirror "left" by themselves in RTL layouts. */
export const getStartAlign = (_isRTL: boolean): TextStyle['textAlign'] => 'left'
