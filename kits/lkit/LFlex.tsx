import {Flex, type FlexProps} from '@app/ui/Flex'
import {LTouchableView} from './LTouchableView'

export const LFlex = (props: FlexProps) => <Flex touchable={LTouchableView} {...props} />
