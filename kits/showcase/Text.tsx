import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText, type AppTextProps} from '@app/ui/AppText'
import {getStartAlign} from '@app/ui/getStartAlign'
import {getThrottle} from './getThrottle'

export function Text({size = 16, color = '#2c2c2c', hitSlop = 30, throttle, style, ...rest}: AppTextProps) {
  const {isRTL} = usePluginTheme()
  return (
    <AppText
      size={size}
      color={color}
      hitSlop={hitSlop}
      throttle={getThrottle(throttle)}
      style={[{textAlign: getStartAlign(isRTL)}, style]}
      {...rest}
    />
  )
}
