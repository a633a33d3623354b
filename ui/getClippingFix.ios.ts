import type {StyleProp, TextStyle} from 'react-native'

export const getClippingFix = (_style: StyleProp<TextStyle>): TextStyle => ({})
