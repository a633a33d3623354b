import type {ComponentPropsWithRef} from 'react'
import {Image, type ImageProps, type ImageStyle, type StyleProp, StyleSheet, View} from 'react-native'
import {HostPicture} from './HostPicture'
import {isDrawable} from './isDrawable'

export interface FastImageProps extends Omit<ComponentPropsWithRef<typeof Image>, 'source' | 'style'> {
  source?: ImageProps['source'] | undefined
  /** With this the app's own view decrypts the picture on Android; on an iPhone with the `deCode` of the source. */
  cloudSource?: object | undefined
  style?: StyleProp<ImageStyle>
}

/** A picture of the cloud. For an address that can't be drawn it keeps the same room empty. */
export function FastImage(props: FastImageProps) {
  const {source, cloudSource, style, ...rest} = props
  if ((cloudSource || Object(source).deCode) && HostPicture)
    return (
      // Android draws borders and round corners of React Native's own views only.
      <View style={[style as object, {overflow: 'hidden'}]}>
        <HostPicture {...props} style={StyleSheet.absoluteFill} />
      </View>
    )
  if (!isDrawable(source)) return <View testID={rest.testID} style={style as object} />
  return <Image {...rest} source={source} style={style} />
}
