import {type FlexStyle, View} from 'react-native'
import type {TouchableComponent, TouchableProps} from './createTouchable'
import {Touchable} from './Touchable'

export interface FlexProps extends TouchableProps {
  direction?: FlexStyle['flexDirection']
  wrap?: FlexStyle['flexWrap']
  justify?: FlexStyle['justifyContent']
  align?: FlexStyle['alignItems']
  touchable?: TouchableComponent | undefined
}

/** A flex container. With `onPress`, it is a touchable. */
export function Flex({
  direction = 'row',
  wrap = 'nowrap',
  justify = 'flex-start',
  align = 'center',
  style,
  touchable: Press = Touchable,
  throttle,
  elementId,
  activeOpacity,
  ...rest
}: FlexProps) {
  const layout = [{flexDirection: direction, flexWrap: wrap, justifyContent: justify, alignItems: align}, style]
  if (!rest.onPress) return <View {...rest} style={layout} />
  return <Press {...rest} throttle={throttle} elementId={elementId} activeOpacity={activeOpacity} style={layout} />
}
