/*
 * Gives `AppText` this kit's default size, color and hit slop, and its throttle.
 */
import {AppText, type AppTextProps} from '@app/ui/AppText'
import {getThrottle} from './getThrottle'

export const Text = ({size = 16, color = '#2c2c2c', hitSlop = 30, throttle, ...rest}: AppTextProps) => (
  <AppText size={size} color={color} hitSlop={hitSlop} throttle={getThrottle(throttle)} {...rest} />
)
