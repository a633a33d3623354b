import {Picture, type PictureProps} from './Picture'
import {usePictureRatio} from './usePictureRatio'

interface RatioImageProps extends Omit<PictureProps, 'source' | 'size' | 'autoHeight'> {
  source: {uri: string}
  /** One of them is enough, and the width counts first. */
  referenceWidth?: number
  referenceHeight?: number
}

/** A remote picture in its own proportions, which it needs to know before it shows. */
export function RatioImage({source, referenceWidth = 0, referenceHeight = 0, style, ...rest}: RatioImageProps) {
  const ratio = usePictureRatio(source.uri)
  const width = referenceWidth || referenceHeight / ratio
  if (!ratio || !width) return null
  return <Picture {...rest} source={source} style={[{width, height: width * ratio}, style]} />
}
