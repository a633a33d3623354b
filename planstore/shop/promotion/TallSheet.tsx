import {Modal} from '@app/services/ui/Modal'
import type {ReactNode} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

interface TallSheetProps {
  onClose(): void
  children: ReactNode
}

/** Sheet of a fixed height, so that it doesn't resize while the user changes the selection. */
export function TallSheet({onClose, children}: TallSheetProps) {
  const height = useTallSheetHeight()
  return (
    <Modal visible popup closable onClose={onClose} style={styles.sheet} bodyStyle={styles.body}>
      <View style={{height}}>{children}</View>
    </Modal>
  )
}

/** Approximate height that the close button and the padding take up. */
const HEIGHT_AROUND_CONTENT = 60

/** Returns the height of the sheet's content. */
export const useTallSheetHeight = (): number => useWindowDimensions().height * 0.8 - HEIGHT_AROUND_CONTENT

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 15, marginBottom: 15, maxHeight: '90%'},
  body: {paddingHorizontal: 0},
})
