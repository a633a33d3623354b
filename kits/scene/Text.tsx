import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText, type AppTextProps} from '@app/ui/AppText'
import {getStartAlign} from '@app/ui/getStartAlign'

export function Text({size = 16, color, hitSlop = 30, style, ...rest}: AppTextProps) {
  const {colors, isRTL} = usePluginTheme()
  return (
    <AppText
      size={size}
      color={color ?? colors.c40}
      hitSlop={hitSlop}
      style={[{textAlign: getStartAlign(isRTL)}, style]}
      {...rest}
    />
  )
}
