import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {getThrottle} from './getThrottle'

export interface ImageProps extends Omit<AppImageProps, 'autoHeight'> {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, throttle, ...props}: ImageProps) => (
  <AppImage {...props} autoHeight={autoHeight && 'onChange'} throttle={getThrottle(throttle)} />
)
