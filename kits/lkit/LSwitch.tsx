import {Toggle, type ToggleProps} from '@app/ui/Toggle'

export interface LSwitchProps extends Omit<ToggleProps, 'checked'> {
  checked?: boolean | undefined
}

/** The phone's switch. It shows `checked`: its owner flips that in `onChange`. */
export const LSwitch = ({checked = false, ...props}: LSwitchProps) => <Toggle {...props} checked={checked} />
