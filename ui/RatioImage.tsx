import {Picture, type PictureProps} from './Picture'
import {usePictureRatio} from './usePictureRatio'

interface RatioImageProps extends Omit<PictureProps, 'source' | 'size' | 'autoHeight'> {
  source: {uri: string}
  /** Width or height: one is enough, and the width takes precedence. */
  referenceWidth?: number
  referenceHeight?: number
}

/** Remote image in its original aspect ratio. It is shown once the ratio is known. */
export function RatioImage({source, referenceWidth = 0, referenceHeight = 0, style, ...rest}: RatioImageProps) {
  const ratio = usePictureRatio(source.uri)
  const width = referenceWidth || referenceHeight / ratio
  if (!ratio || !width) return null
  return <Picture {...rest} source={source} style={[{width, height: width * ratio}, style]} />
}
