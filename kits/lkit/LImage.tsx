import {Picture, type PictureProps} from '@app/ui/Picture'
import {LTouchableView} from './LTouchableView'

export interface LImageProps extends Omit<PictureProps, 'autoHeight'> {
  /** Whether the height follows from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const LImage = ({autoHeight, ...props}: LImageProps) => (
  <Picture touchable={LTouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
