import {StyleSheet} from 'react-native'
import {type LIconName, LKitIcon} from './LKitIcon'
import {LTouchableView} from './LTouchableView'

export interface FieldButtonProps {
  name: LIconName
  /** Label for screen readers. */
  label: string
  color: string
  onPress(): void
}

/** Small icon button after the text of a field. */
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
