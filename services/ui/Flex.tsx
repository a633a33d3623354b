import {Flex as BaseFlex, type FlexProps} from '@app/ui/Flex'
import {Animated} from 'react-native'

const AnimatedFlex = Animated.createAnimatedComponent(BaseFlex)

/** Flex container. With `useAnimated`, its style can contain animated values, unless it has an `onPress` handler. */
export function Flex({useAnimated: isAnimated = false, ...props}: FlexProps & {useAnimated?: boolean}) {
  if (isAnimated && !props.onPress) return <AnimatedFlex {...props} />
  return <BaseFlex activeOpacity={1} {...props} />
}
