import type {ComponentPropsWithRef} from 'react'
import {Image, type ImageProps, type ImageStyle, type StyleProp, View} from 'react-native'
import {isDrawable} from './isDrawable'

export interface FastImageProps extends Omit<ComponentPropsWithRef<typeof Image>, 'source' | 'style'> {
  source?: ImageProps['source'] | undefined
  /** A record for the host's own picture view; it travels along untouched. */
  cloudSource?: object | undefined
  style?: StyleProp<ImageStyle>
}

/** A picture of the cloud. For an address that can't be drawn it keeps the same room empty. */
export function FastImage({source, cloudSource: _record, style, ...rest}: FastImageProps) {
  if (!isDrawable(source)) return <View testID={rest.testID} style={style as object} />
  return <Image {...rest} source={source} style={style} />
}
