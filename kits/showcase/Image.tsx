import {Picture, type PictureProps} from '@app/ui/Picture'
import {TouchableView} from './TouchableView'

export interface ImageProps extends Omit<PictureProps, 'autoHeight' | 'touchable'> {
  /** The height follows the picture's proportions at the width that `style` gives. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => (
  <Picture touchable={TouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
