import {type ReactNode, useState} from 'react'
import {
  type DimensionValue,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {type ButtonLook, SheetButton} from './SheetButton'

export interface DialogButton {
  label: ReactNode
  onPress(): void
  look: ButtonLook
  width?: DimensionValue | undefined
  elementId?: string | undefined
}

interface DialogButtonsProps {
  /** Buttons from start to end. */
  buttons: readonly DialogButton[]
  /** Maximum width of a label. If one is wider, the buttons are stacked at full width, with the last one on top. */
  maxLabelWidth?: number | undefined
  style?: StyleProp<ViewStyle>
}

/** Row of buttons at the bottom of a dialog. */
export function DialogButtons({buttons, maxLabelWidth = Number.POSITIVE_INFINITY, style}: DialogButtonsProps) {
  const [isStacked, setStacked] = useState(false)
  const stackIfTooWide = ({nativeEvent}: LayoutChangeEvent) => {
    if (nativeEvent.layout.width > maxLabelWidth) setStacked(true)
  }
  if (!buttons.length) return null
  return (
    <View style={[isStacked ? styles.stacked : styles.row, buttons.length === 1 && styles.single, style]}>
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
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 15},
  single: {justifyContent: 'center'},
  stacked: {flexDirection: 'column-reverse', alignItems: 'center', gap: 15},
})
