import {LImage, type LImageProps} from '../lkit/LImage'
import {TouchableView} from './TouchableView'

export type ImageProps = Omit<LImageProps, 'touchable'>

export const Image = (props: ImageProps) => <LImage touchable={TouchableView} {...props} />
