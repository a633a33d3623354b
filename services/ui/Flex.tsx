import {type FlexProps, Flex as Still} from '@app/ui/Flex'
import {Animated} from 'react-native'

const AnimatedFlex = Animated.createAnimatedComponent(Still)

/** Flex container. With `useAnimated`, its style can contain animated values, unless it has an `onPress` handler. */
export const Flex = ({useAnimated = false, ...props}: FlexProps & {useAnimated?: boolean}) =>
  useAnimated && !props.onPress ? <AnimatedFlex {...props} /> : <Still activeOpacity={1} {...props} />
