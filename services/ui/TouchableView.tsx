import {Touchable, type TouchableProps} from '@app/ui/Touchable'

/** Touchable used throughout the service plug-ins. It doesn't dim while pressed. */
export const TouchableView = ({activeOpacity = 1, ...rest}: TouchableProps) => (
  <Touchable {...rest} activeOpacity={activeOpacity} />
)
