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
  icon_checkbox_disabled: DisabledIcon,
  icon_checkbox_selected: Selected,
  icon_checkbox_unselected: Empty,
} = checkboxGlyphs

/** Checkbox with the plan store's icons. */
export function PlanCheckbox({
  disabledColor,
  checkedColor,
  insetColor,
  unCheckColor,
  style,
  ...rest
}: PlanCheckboxProps) {
  const {c52, c113} = usePluginTheme().colors
  const size = rest.size || 20
  const ground = disabledColor ?? c113
  const empty = <Empty size={size} color={unCheckColor} style={style} />
  return (
    <Checkbox
      {...rest}
      marks={{
        checked: rest.disabled ? (
          <DisabledIcon size={size} color={checkedColor} colorBg={ground} style={style} />
        ) : (
          <Selected size={size} color={[checkedColor, insetColor]} style={style} />
        ),
        unchecked: rest.disabled ? (
          <View style={{borderRadius: size / 2, borderColor: c52, backgroundColor: ground}}>{empty}</View>
        ) : (
          empty
        ),
      }}
    />
  )
}
