import {use} from 'react'
import {unstable_TextAncestorContext as InText, type StyleProp, type TextStyle} from 'react-native'
import {asMeasured} from './asMeasured'

const start: TextStyle = {textAlign: 'left'}

/**
 * Aligns text to the start: React Native mirrors `left` in RTL layouts, on iOS only if it is set explicitly. Nested
 * text keeps its style, because it inherits alignment and weight.
 */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> =>
  use(InText) ? style : [start, style, asMeasured(style)]
