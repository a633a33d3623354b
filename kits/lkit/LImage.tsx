import {AppImage, type AppImageProps} from '@app/ui/AppImage'

export interface LImageProps extends Omit<AppImageProps, 'autoHeight'> {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export const LImage = ({autoHeight, ...props}: LImageProps) => (
  <AppImage autoHeight={autoHeight && 'onChange'} {...props} />
)
