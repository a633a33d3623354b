import {Image, type ImageSourcePropType} from 'react-native'

/** Calls `onSize` with the original size of an image, at once for a bundled one, or never if it is unavailable. */
export function getImageSize(source: ImageSourcePropType, onSize: (width: number, height: number) => void) {
  const {uri, width, height} = Image.resolveAssetSource(source) ?? {}
  if (width && height) onSize(width, height)
  else if (uri) Image.getSize(uri, onSize, () => {})
}
