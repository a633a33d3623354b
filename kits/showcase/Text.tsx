import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText, type AppTextProps} from '@app/ui/AppText'
import {getStartAlign} from '@app/ui/getStartAlign'
import {TouchableView} from './TouchableView'

export function Text({size = 16, color = '#2c2c2c', hitSlop = 30, style, ...rest}: AppTextProps) {
  const {isRTL} = usePluginTheme()
  return (
    <AppText
      touchable={TouchableView}
      size={size}
      color={color}
      hitSlop={hitSlop}
      style={[{textAlign: getStartAlign(isRTL)}, style]}
      {...rest}
    />
  )
}
