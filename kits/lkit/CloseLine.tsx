import {CloseCross} from '@app/ui/CloseCross'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useLTheme} from './LProvider'

export interface CloseLineProps {
  onPress(): void
  elementId?: string | undefined
  style?: StyleProp<ViewStyle>
}

/** First line of a sheet, with a close button at its end. */
export function CloseLine({onPress, elementId, style}: CloseLineProps) {
  const {c40} = useLTheme()
  return (
    <View style={[styles.line, style]}>
      <CloseCross color={c40} elementId={elementId} onPress={onPress} style={styles.touch} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', justifyContent: 'flex-end'},
  touch: {width: 65, height: 45},
})
