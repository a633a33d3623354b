import {AppImage, type AppImageProps} from './AppImage'
import {useImageHeightRatio} from './useImageHeightRatio'

interface RatioImageProps extends Omit<AppImageProps, 'source' | 'size'> {
  source: {uri: string}
  /** Width or height of the image. If both are set, the width is used. */
  referenceWidth?: number
  referenceHeight?: number
}

/** Remote image in its original aspect ratio. It is shown once the ratio is known. */
export function RatioImage({source, referenceWidth = 0, referenceHeight = 0, style, ...rest}: RatioImageProps) {
  const ratio = useImageHeightRatio(source)
  const width = referenceWidth || referenceHeight / ratio
  if (!ratio || !width) return null
  return <AppImage {...rest} source={source} style={[{width, height: width * ratio}, style]} />
}
