import {useState} from 'react'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'

/** Height that is more than one line of a button's label but less than two, in any script. */
const MAX_LINE_HEIGHT = 30

/**
 * Lays out the two buttons of a dialog side by side. If a label would wrap, which may break words, the buttons are
 * stacked instead, with the last one on top. `buttonStyle` is the style of the view around each button.
 */
export function useButtonLayout() {
  const [isStacked, setStacked] = useState(false)
  return {
    containerStyle: isStacked ? styles.column : styles.row,
    buttonStyle: isStacked ? undefined : styles.half,
    onLabelLayout({nativeEvent}: LayoutChangeEvent) {
      if (nativeEvent.layout.height > MAX_LINE_HEIGHT) setStacked(true)
    },
  }
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 20},
  column: {flexDirection: 'column-reverse', gap: 12},
  half: {flex: 1},
})
