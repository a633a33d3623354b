import {Toggle, type ToggleProps} from '@app/ui/Toggle'

export interface LSwitchProps extends Omit<ToggleProps, 'checked'> {
  checked?: boolean | undefined
}

/** Native switch. It always shows `checked`, which the parent updates in `onChange`. */
export const LSwitch = ({checked = false, ...props}: LSwitchProps) => <Toggle {...props} checked={checked} />
