import type {StyleProp, TextStyle} from 'react-native'

const start = {textAlign: 'start'} as unknown as TextStyle

/**
 * Aligns text to the start of the layout. By default, browsers go by the text's own language, so English text would be
 * on the left of an Arabic page.
 */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => [start, style]
