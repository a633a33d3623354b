import {type ReactNode, useState} from 'react'
import {
  type DimensionValue,
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import {DialogText, type TextAlign} from './DialogText'
import {type ButtonLook, SheetButton} from './SheetButton'

export interface DialogButton {
  label: ReactNode
  onPress(): void
  look: ButtonLook
  width?: DimensionValue | undefined
  elementId?: string | undefined
}

export interface DialogContentProps {
  /** Title and content are either text, or an element that is rendered as it is. */
  title?: ReactNode
  content?: ReactNode
  textColor: string
  /** Alignment of the content. */
  align?: TextAlign | undefined
  titleAlign?: TextAlign | undefined
  /** Buttons in a row, from start to end. */
  buttons: readonly DialogButton[]
  /** Maximum width of a label. If one is wider, the buttons are stacked at full width, with the last one on top. */
  maxLabelWidth?: number | undefined
  titleStyle?: StyleProp<TextStyle>
  contentStyle?: StyleProp<TextStyle>
  /** Style of the scroll container around the content. Without it, the content doesn't scroll. */
  scrollStyle?: StyleProp<ViewStyle>
  buttonsStyle?: StyleProp<ViewStyle>
  /** Drawn between the content and the buttons. */
  children?: ReactNode
}

/** Content of a confirmation or message dialog: title, text and buttons. */
export function DialogContent({
  title,
  content,
  textColor,
  align = 'center',
  titleAlign = 'center',
  buttons,
  maxLabelWidth = Number.POSITIVE_INFINITY,
  titleStyle,
  contentStyle,
  scrollStyle,
  buttonsStyle,
  children,
}: DialogContentProps) {
  const [isStacked, setStacked] = useState(false)
  const stackIfTooWide = ({nativeEvent}: LayoutChangeEvent) => {
    if (nativeEvent.layout.width > maxLabelWidth) setStacked(true)
  }
  const body = <DialogText text={content} color={textColor} align={align} style={[styles.content, contentStyle]} />
  return (
    <View style={styles.card}>
      <DialogText text={title} role="heading" color={textColor} align={titleAlign} style={[styles.title, titleStyle]} />
      {scrollStyle && content ? (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={scrollStyle}
        >
          {body}
        </ScrollView>
      ) : (
        body
      )}
      {children}
      {buttons.length > 0 && (
        <View style={[isStacked ? styles.stacked : styles.row, buttons.length === 1 && styles.single, buttonsStyle]}>
          {buttons.map((button, index) => (
            <SheetButton
              // biome-ignore lint/suspicious/noArrayIndexKey: buttons are identified by their position
              key={index}
              {...button}
              width={isStacked ? '100%' : button.width}
              onLabelLayout={stackIfTooWide}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {flexShrink: 1},
  title: {marginTop: 25, marginBottom: 19, fontSize: 20, fontWeight: 'bold'},
  content: {marginBottom: 19, fontSize: 16, lineHeight: 23},
  scroll: {flexGrow: 0, flexShrink: 1},
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 15},
  single: {justifyContent: 'center'},
  stacked: {flexDirection: 'column-reverse', alignItems: 'center', gap: 15},
})
