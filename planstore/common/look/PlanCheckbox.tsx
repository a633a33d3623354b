import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Checkbox, type CheckboxProps} from '@app/services/ui/Checkbox'
import {View} from 'react-native'
import {checkboxGlyphs} from './checkboxGlyphs'

interface PlanCheckboxProps extends Omit<CheckboxProps, 'type' | 'marks'> {
  disabledColor?: string
  /** Color of the check mark inside the colored circle. */
  insetColor?: string | undefined
}

const {
  icon_checkbox_disabled: CheckedDisabledIcon,
  icon_checkbox_selected: CheckedIcon,
  icon_checkbox_unselected: UncheckedIcon,
} = checkboxGlyphs

/** Checkbox with the plan store's icons. */
export function PlanCheckbox({
  disabled = false,
  size: customSize,
  disabledColor,
  checkedColor,
  insetColor,
  unCheckColor,
  style,
  ...rest
}: PlanCheckboxProps) {
  const {c113} = usePluginTheme().colors
  const size = customSize || 20
  const disabledBackground = disabledColor ?? c113
  const uncheckedIcon = <UncheckedIcon size={size} color={unCheckColor} style={style} />
  const marks = {
    checked: <CheckedIcon size={size} color={[checkedColor, insetColor]} style={style} />,
    unchecked: uncheckedIcon,
  }
  const disabledMarks = {
    checked: <CheckedDisabledIcon size={size} color={checkedColor} colorBg={disabledBackground} style={style} />,
    unchecked: <View style={{borderRadius: size / 2, backgroundColor: disabledBackground}}>{uncheckedIcon}</View>,
  }
  return <Checkbox {...rest} disabled={disabled} size={size} marks={disabled ? disabledMarks : marks} />
}
