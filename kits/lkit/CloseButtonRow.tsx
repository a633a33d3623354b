import {CloseButton} from '@app/ui/CloseButton'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useLTheme} from './LProvider'

export interface CloseButtonRowProps {
  onPress(): void
  elementId?: string | undefined
  style?: StyleProp<ViewStyle>
}

/** First line of a sheet, with a close button at its end. */
export function CloseButtonRow({onPress, elementId, style}: CloseButtonRowProps) {
  const {c40} = useLTheme()
  return (
    <View style={[styles.line, style]}>
      <CloseButton color={c40} elementId={elementId} onPress={onPress} style={styles.touch} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', justifyContent: 'flex-end'},
  touch: {width: 65, height: 45},
})
