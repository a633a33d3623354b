import {Flex as BaseFlex, type FlexProps as BaseFlexProps} from '@app/ui/Flex'
import {TouchableView} from './TouchableView'

export type FlexProps = Omit<BaseFlexProps, 'touchable'>

export const Flex = (props: FlexProps) => <BaseFlex touchable={TouchableView} {...props} />
