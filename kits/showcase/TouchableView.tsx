/*
 * Forwards everything to `Touchable`, with `throttle` first resolved by `getThrottle`.
 */
import {Touchable, type TouchableProps} from '@app/ui/Touchable'
import {getThrottle} from './getThrottle'

export const TouchableView = ({throttle, ...rest}: TouchableProps) => (
  <Touchable {...rest} throttle={getThrottle(throttle)} />
)
