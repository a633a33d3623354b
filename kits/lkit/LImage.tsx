import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {ProportionalImage} from '@app/ui/ProportionalImage'

export interface LImageProps extends AppImageProps {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`. */
  autoHeight?: boolean
}

export function LImage({autoHeight, ...props}: LImageProps) {
  const Image = autoHeight ? ProportionalImage : AppImage
  return <Image {...props} />
}
