import {Picture, type PictureProps} from '@app/ui/Picture'
import {TouchableView} from './TouchableView'

export interface ImageProps extends Omit<PictureProps, 'autoHeight' | 'touchable'> {
  /** Whether the height follows from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => (
  <Picture touchable={TouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
