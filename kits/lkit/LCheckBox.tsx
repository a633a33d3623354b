import {useOnChange} from '@app/ui/useOnChange'
import {useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {LKitIcon} from './LKitIcon'
import {useLTheme} from './LProvider'
import {LTouchableView} from './LTouchableView'

export interface LCheckBoxProps {
  /** Whether the checkbox is checked. A tap toggles it even if the parent doesn't update this prop. */
  checked?: boolean | undefined
  /** Initial state if `checked` is undefined. */
  defaultChecked?: boolean | undefined
  disabled?: boolean | undefined
  size?: number | undefined
  style?: StyleProp<ViewStyle>
  'aria-label'?: string | undefined
  onChange?: ((event: {target: {checked: boolean}}) => void) | undefined
}

/** Round checkbox. When disabled, it looks unchecked even if it's checked. */
export function LCheckBox({checked, defaultChecked = false, disabled, size, style, onChange, ...rest}: LCheckBoxProps) {
  const {c42, c50} = useLTheme()
  const [isChecked, setChecked] = useState(checked ?? defaultChecked)
  useOnChange(checked, () => setChecked(Boolean(checked)))
  const ring = [styles.ring, size !== undefined && {width: size, height: size, borderRadius: size / 2}]

  function toggle() {
    setChecked(!isChecked)
    onChange?.({target: {checked: !isChecked}})
  }
  if (disabled)
    return (
      <View
        role="checkbox"
        aria-disabled
        aria-checked={isChecked}
        {...rest}
        style={[ring, {borderColor: c42}, style]}
      />
    )
  return (
    <LTouchableView
      role="checkbox"
      aria-checked={isChecked}
      {...rest}
      hitSlop={10}
      throttle={!isChecked}
      onPress={toggle}
      style={isChecked ? style : [ring, {borderColor: c50, backgroundColor: c42}, style]}
    >
      {isChecked && <LKitIcon name="checkbox_checked" size={size ?? 20} />}
    </LTouchableView>
  )
}

const styles = StyleSheet.create({
  ring: {width: 18, height: 18, borderRadius: 9, borderWidth: StyleSheet.hairlineWidth},
})
