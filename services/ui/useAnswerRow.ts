import {useState} from 'react'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'

/** Higher than one line of a button's label in any script, and lower than two. */
const ONE_LINE = 30

/**
 * Two answers to a question, each with half of a row. A label that would take a second line there, where words may break,
 * puts them one above the other, the last on top. `row` is for the view around them, `answer` for that of each.
 */
export function useAnswerRow() {
  const [isStacked, setStacked] = useState(false)
  return {
    row: isStacked ? styles.column : styles.row,
    answer: isStacked ? undefined : styles.half,
    onLabelLayout({nativeEvent}: LayoutChangeEvent) {
      if (nativeEvent.layout.height > ONE_LINE) setStacked(true)
    },
  }
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 20},
  column: {flexDirection: 'column-reverse', gap: 12},
  half: {flex: 1},
})
