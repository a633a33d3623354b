import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText, type AppTextProps} from '@app/ui/AppText'
import {textStart} from '@app/ui/textStart'
import {TouchableView} from './TouchableView'

export function Text({size = 16, color = '#2c2c2c', hitSlop = 30, style, ...rest}: AppTextProps) {
  const {isRTL} = usePluginTheme()
  return (
    <AppText
      touchable={TouchableView}
      size={size}
      color={color}
      hitSlop={hitSlop}
      style={[{textAlign: textStart(isRTL)}, style]}
      {...rest}
    />
  )
}
