import type {StyleProp, TextStyle} from 'react-native'

export const asMeasured = (_style: StyleProp<TextStyle>): TextStyle => ({})
