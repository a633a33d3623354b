import {use} from 'react'
import {unstable_TextAncestorContext as InText, type StyleProp, type TextStyle} from 'react-native'
import {asMeasured} from './asMeasured'

const start: TextStyle = {textAlign: 'left'}

/** Phones turn "left" around by themselves where a page runs from right to left, an iPhone only if it is given. What
 * stands within a line has no start of its own, nor a weight. */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> =>
  use(InText) ? style : [start, style, asMeasured(style)]
