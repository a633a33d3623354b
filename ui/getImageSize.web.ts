import {Image, type ImageSourcePropType} from 'react-native'

export function getImageSize(source: ImageSourcePropType, onSize: (width: number, height: number) => void) {
  const uri = typeof source === 'string' ? source : (source as {uri?: string}).uri
  if (uri) Image.getSize(uri, onSize, () => {})
}
