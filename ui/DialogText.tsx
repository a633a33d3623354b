import {type ReactNode, useState} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {AppText} from './AppText'

/** `byLineCount` centers a single line and aligns longer text to the start. The style needs a `lineHeight`. */
export type TextAlign = 'center' | 'left' | 'byLineCount'

interface DialogTextProps {
  /** Text, or an element that is rendered as it is. */
  text: ReactNode
  role?: 'heading'
  color: string
  align?: TextAlign | undefined
  style: StyleProp<TextStyle>
}

/** Title or content of a dialog. */
export function DialogText({text, role, color, align = 'center', style}: DialogTextProps) {
  const [isMultiline, setMultiline] = useState(false)
  const isText = typeof text === 'string' || typeof text === 'number'
  if (!isText || text === '') return text

  const isCentered = align === 'center' || (align === 'byLineCount' && !isMultiline)
  const lineHeight = Number(StyleSheet.flatten(style).lineHeight)
  const countLines = ({nativeEvent}: LayoutChangeEvent) => setMultiline(nativeEvent.layout.height > 1.5 * lineHeight)
  return (
    <AppText
      role={role}
      color={color}
      onLayout={align === 'byLineCount' ? countLines : undefined}
      style={[style, isCentered && styles.centered]}
    >
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({centered: {textAlign: 'center'}})
