/*
 * Supplies the mark for the shared `Checkbox`: `renderMark` picks one of three glyphs from the
 * checked state it is given and the `disabled` prop. Sizes, colors and `style` go to the mark,
 * while the remaining props pass through to `Checkbox`.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Checkbox, type CheckboxProps} from '@app/services/ui/Checkbox'
import {View} from 'react-native'
import {checkboxGlyphs} from './checkboxGlyphs'

interface PlanCheckboxProps extends Omit<CheckboxProps, 'type' | 'renderMark'> {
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
  // With `||`, a size of 0 also becomes 20.
  const size = customSize || 20
  const disabledBackground = disabledColor ?? c113
  function renderMark(checked: boolean) {
    // Has to come before the plain `checked` case, which would match a disabled checkbox too.
    if (checked && disabled)
      return <CheckedDisabledIcon size={size} color={checkedColor} colorBg={disabledBackground} style={style} />
    if (checked) return <CheckedIcon size={size} color={[checkedColor, insetColor]} style={style} />
    const icon = <UncheckedIcon size={size} color={unCheckColor} style={style} />
    if (!disabled) return icon
    // The unchecked glyph is only a ring, so a round view behind it gives the background, with
    // radius 10 at size 20.
    return <View style={{borderRadius: size / 2, backgroundColor: disabledBackground}}>{icon}</View>
  }
  return <Checkbox {...rest} disabled={disabled} size={size} renderMark={renderMark} />
}
