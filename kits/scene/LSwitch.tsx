import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {Toggle, type ToggleProps} from '@app/ui/Toggle'

export interface LSwitchProps extends Omit<ToggleProps, 'checked' | 'onChange' | 'color' | 'offColor'> {
  value?: boolean
  /**
   * A tap calls the first of these three handlers that is set. The parent then updates `value`, immediately or after a
   * request.
   */
  onAsyncPress?: (() => void) | undefined
  onSyncPress?: (() => void) | undefined
  onPress?: (() => void) | undefined
  /** Track color when the switch is off. */
  backgroundInactive?: string | undefined
  isRTL?: boolean | undefined
  elementId?: string | undefined
}

/** Controlled switch: a tap doesn't flip it until `value` changes. */
export function LSwitch({
  value = false,
  onAsyncPress,
  onSyncPress,
  onPress,
  backgroundInactive,
  isRTL,
  elementId,
  style,
  ...rest
}: LSwitchProps) {
  const {colors, isRTL: isAppRTL} = usePluginTheme()
  const handlePress = onAsyncPress ?? onSyncPress ?? onPress
  // Force LTR and mirror the switch here for RTL, because only some platforms mirror it themselves.
  return (
    <DirectedView id={elementId} rtl={false} style={[(isRTL ?? isAppRTL) && {transform: [{scaleX: -1}]}, style]}>
      <Toggle
        {...rest}
        checked={value}
        onChange={() => handlePress?.()}
        color={colors.c10}
        offColor={backgroundInactive ?? colors.c113}
      />
    </DirectedView>
  )
}
