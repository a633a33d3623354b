import type {StyleProp, TextStyle} from 'react-native'

const start = {textAlign: 'start'} as unknown as TextStyle

/** Browsers would begin a text by its own language: an English one on the left of an Arabic page. */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => [start, style]
