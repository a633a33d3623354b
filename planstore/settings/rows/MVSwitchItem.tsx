import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Toggle} from '@app/ui/Toggle'
import {MVItem, type MVItemProps} from './MVItem'

export interface MVSwitchItemProps extends Omit<MVItemProps, 'onPress' | 'elementId' | 'switchNode' | 'disabled'> {
  /** The switch shows only this: its owner changes it once the change is saved. */
  value: boolean
  onPress?(): void
  elementId?: string
  testID?: string
}

/** A line of settings that is on or off; only its switch can be pressed, also while it is grey: `onPress` may refuse. */
export function MVSwitchItem({value, onPress, elementId = '', testID, ...row}: MVSwitchItemProps) {
  const {c80, c112} = usePluginTheme().colors
  const toggle = (
    <Toggle
      checked={value}
      id={elementId}
      testID={testID}
      color={c80}
      offColor={c112}
      label={row.mainTitle}
      onChange={() => onPress?.()}
    />
  )
  return <MVItem {...row} disabled switchNode={toggle} />
}
