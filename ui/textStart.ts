import type {TextStyle} from 'react-native'

/** Lines begin where the layout begins: phones turn "left" around by themselves. */
export const textStart = (_isRTL: boolean): TextStyle['textAlign'] => 'left'
