import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {LTouchableView} from './LTouchableView'

export interface LImageProps extends Omit<AppImageProps, 'autoHeight'> {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const LImage = ({autoHeight, ...props}: LImageProps) => (
  <AppImage touchable={LTouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
