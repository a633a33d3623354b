import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {CloseIcon} from './LKitIcon'
import {useLTheme} from './LProvider'
import {LTouchableView} from './LTouchableView'

export interface CloseLineProps {
  onPress(): void
  elementId?: string | undefined
  style?: StyleProp<ViewStyle>
}

/** The first line of a sheet: a cross at its end. */
export function CloseLine({onPress, elementId, style}: CloseLineProps) {
  const {c40} = useLTheme()
  return (
    <View style={[styles.line, style]}>
      <LTouchableView aria-label="close" elementId={elementId} onPress={onPress} style={styles.touch}>
        <CloseIcon size={25} color={c40} />
      </LTouchableView>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', justifyContent: 'flex-end'},
  touch: {width: 65, height: 45, alignItems: 'center', justifyContent: 'center'},
})
