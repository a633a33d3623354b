import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {TouchableView} from './TouchableView'

export interface ImageProps extends Omit<AppImageProps, 'autoHeight' | 'touchable'> {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => (
  <AppImage touchable={TouchableView} autoHeight={autoHeight && 'onChange'} {...props} />
)
