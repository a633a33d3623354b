import {type FlexProps, Flex as Still} from '@app/ui/Flex'
import {Animated} from 'react-native'
import {TouchableView} from './TouchableView'

const Moving = Animated.createAnimatedComponent(Still)

/** With `useAnimated` its style may move, unless it can be pressed. */
export const Flex = ({useAnimated = false, ...props}: FlexProps & {useAnimated?: boolean}) =>
  useAnimated && !props.onPress ? <Moving {...props} /> : <Still touchable={TouchableView} {...props} />
