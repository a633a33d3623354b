import type {SheetButtonProps} from '@app/ui/SheetButton'
import {createContext, type ReactNode, useState} from 'react'
import {type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

/** Height that is more than one line of a button's label but less than two, in any script. */
const MAX_LINE_HEIGHT = 30

/** Called by each `Button` inside a `ButtonPair` with the layout of its label. */
export const LabelLayoutContext = createContext<SheetButtonProps['onLabelLayout']>(undefined)

interface ButtonPairProps {
  cancel?: ReactNode
  confirm?: ReactNode
  style?: StyleProp<ViewStyle>
}

/**
 * Two buttons of a dialog, side by side. If a label would wrap, which may break words, they are stacked instead, with
 * `confirm` on top.
 */
export function ButtonPair({cancel, confirm, style}: ButtonPairProps) {
  const [isStacked, setStacked] = useState(false)
  const buttonStyle = isStacked ? undefined : styles.half
  function stackIfWrapped({nativeEvent}: LayoutChangeEvent) {
    if (nativeEvent.layout.height > MAX_LINE_HEIGHT) setStacked(true)
  }
  return (
    <LabelLayoutContext value={stackIfWrapped}>
      <View style={[isStacked ? styles.column : styles.row, style]}>
        {Boolean(cancel) && <View style={buttonStyle}>{cancel}</View>}
        {Boolean(confirm) && <View style={buttonStyle}>{confirm}</View>}
      </View>
    </LabelLayoutContext>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 20},
  column: {flexDirection: 'column-reverse', gap: 12},
  half: {flex: 1},
})
