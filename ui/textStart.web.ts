import type {TextStyle} from 'react-native'

export const textStart = (isRTL: boolean): TextStyle['textAlign'] => (isRTL ? 'right' : 'left')
