import {Picture, type PictureProps} from '@app/ui/Picture'

export interface ImageProps extends Omit<PictureProps, 'autoHeight' | 'touchable'> {
  /** The height follows the picture's proportions at the width that `style` gives, measured when it is first shown. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => <Picture autoHeight={autoHeight && 'once'} {...props} />
