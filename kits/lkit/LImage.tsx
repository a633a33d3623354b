import {Picture, type PictureProps} from '@app/ui/Picture'
import {LTouchableView} from './LTouchableView'

export interface LImageProps extends Omit<PictureProps, 'autoHeight'> {
  /** The height follows the picture's proportions at the width that `style` gives. */
  autoHeight?: boolean
}

export const LImage = ({autoHeight, ...props}: LImageProps) => (
  <Picture touchable={LTouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
