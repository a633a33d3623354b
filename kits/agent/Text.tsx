import {AppText, type AppTextProps} from '@app/ui/AppText'

export const Text = ({size, color = '#2c2c2c', hitSlop = 30, ...rest}: AppTextProps) => (
  <AppText size={size || 16} color={color} hitSlop={hitSlop} {...rest} />
)
