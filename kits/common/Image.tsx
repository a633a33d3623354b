import {AppImage, type AppImageProps} from '@app/ui/AppImage'

export interface ImageProps extends Omit<AppImageProps, 'autoHeight'> {
  /** Whether to compute the height from the width in `style` and the aspect ratio, which is measured only once. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) => <AppImage autoHeight={autoHeight && 'once'} {...props} />
