import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {Toggle, type ToggleProps} from '@app/ui/Toggle'

export interface LSwitchProps extends Omit<ToggleProps, 'checked' | 'onChange' | 'color' | 'offColor'> {
  value?: boolean
  /** A tap calls the first of these that is given; the owner then sets `value`, at once or after a request. */
  onAsyncPress?: (() => void) | undefined
  onSyncPress?: (() => void) | undefined
  onPress?: (() => void) | undefined
  /** Of the track when it is off. */
  backgroundInactive?: string | undefined
  isRTL?: boolean | undefined
  elementId?: string | undefined
}

/** It never turns by itself: it shows `value`. */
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
  // Whether a switch turns around by itself differs from platform to platform.
  return (
    <DirectedView id={elementId} rtl={false} style={[(isRTL ?? isAppRTL) && {transform: [{scaleX: -1}]}, style]}>
      <Toggle
        {...rest}
        checked={value}
        onChange={() => (onAsyncPress ?? onSyncPress ?? onPress)?.()}
        color={colors.c10}
        offColor={backgroundInactive ?? colors.c113}
      />
    </DirectedView>
  )
}
