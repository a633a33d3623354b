import {FastImage} from '@app/services/ui/FastImage'
import {useImageHeightRatio} from '@app/ui/useImageHeightRatio'
import {useEffect} from 'react'
import type {ImageResizeMode, ImageStyle, StyleProp} from 'react-native'

interface AutoHeightImageProps {
  uri: string
  width: number
  maxHeight: number
  resizeMode: ImageResizeMode
  style?: StyleProp<ImageStyle>
  /** Called with the height of the image, once it's known and whenever it changes. */
  getHeight?(height: number): void
}

/** Image with a given width. Its height follows from the aspect ratio, up to `maxHeight`. */
export function AutoHeightImage({uri, width, maxHeight, resizeMode, style, getHeight}: AutoHeightImageProps) {
  const height = Math.min(maxHeight, width * useImageHeightRatio({uri}))
  useEffect(() => {
    if (height) getHeight?.(height)
  }, [height, getHeight])
  if (!uri) return null
  return <FastImage source={{uri}} resizeMode={resizeMode} style={[{width, height}, style]} />
}
