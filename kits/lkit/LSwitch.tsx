import {Toggle, type ToggleProps} from '@app/ui/Toggle'

export interface LSwitchProps extends Omit<ToggleProps, 'checked'> {
  checked?: boolean | undefined
}

/** Controlled native switch. The parent must update `checked` in `onChange`. */
export const LSwitch = ({checked = false, ...props}: LSwitchProps) => <Toggle {...props} checked={checked} />
