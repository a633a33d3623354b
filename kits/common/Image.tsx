import {Picture, type PictureProps} from '@app/ui/Picture'

export interface ImageProps extends Omit<PictureProps, 'autoHeight' | 'touchable'> {
  /**
   * Whether the height follows from the image's aspect ratio and the width in `style`. It is measured when the image is
   * first shown.
   */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => <Picture autoHeight={autoHeight && 'once'} {...props} />
