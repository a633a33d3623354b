import {Image, type ImageSourcePropType} from 'react-native'

/** Hands the picture's own size on, at once for a packaged picture; nothing when it cannot be had. */
export function naturalSize(source: ImageSourcePropType, onSize: (width: number, height: number) => void) {
  const {uri, width, height} = Image.resolveAssetSource(source) ?? {}
  if (width && height) onSize(width, height)
  else if (uri) Image.getSize(uri, onSize, () => {})
}
