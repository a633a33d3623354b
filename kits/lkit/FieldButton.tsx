import {StyleSheet} from 'react-native'
import {type LIconName, LKitIcon} from './LKitIcon'
import {LTouchableView} from './LTouchableView'

export interface FieldButtonProps {
  name: LIconName
  /** What a screen reader calls it. */
  label: string
  color: string
  onPress(): void
}

/** A small icon behind a field's text. */
export const FieldButton = ({name, label, color, onPress}: FieldButtonProps) => (
  <LTouchableView
    aria-label={label}
    hitSlop={{top: 15, bottom: 15, left: 5, right: 5}}
    onPress={onPress}
    style={styles.button}
  >
    <LKitIcon name={name} size={20} color={color} />
  </LTouchableView>
)

const styles = StyleSheet.create({button: {width: 20, alignItems: 'center'}})
