import {type FlexStyle, View} from 'react-native'
import {Touchable, type TouchableProps} from './Touchable'

export interface FlexProps extends TouchableProps {
  direction?: FlexStyle['flexDirection']
  wrap?: FlexStyle['flexWrap']
  justify?: FlexStyle['justifyContent']
  align?: FlexStyle['alignItems']
}

/** A flex container. With `onPress`, it is a touchable. */
export function Flex({
  direction = 'row',
  wrap = 'nowrap',
  justify = 'flex-start',
  align = 'center',
  style,
  throttle,
  elementId,
  activeOpacity,
  ...rest
}: FlexProps) {
  const layout = [{flexDirection: direction, flexWrap: wrap, justifyContent: justify, alignItems: align}, style]
  if (!rest.onPress) return <View {...rest} style={layout} />
  return <Touchable {...rest} throttle={throttle} elementId={elementId} activeOpacity={activeOpacity} style={layout} />
}
