import type {TextStyle} from 'react-native'

export const getStartAlign = (isRTL: boolean): TextStyle['textAlign'] => (isRTL ? 'right' : 'left')
