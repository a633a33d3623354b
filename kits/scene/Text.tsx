import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText, type AppTextProps} from '@app/ui/AppText'

export function Text({size = 16, color, hitSlop = 30, ...rest}: AppTextProps) {
  const {colors} = usePluginTheme()
  return <AppText size={size} color={color ?? colors.c40} hitSlop={hitSlop} {...rest} />
}
