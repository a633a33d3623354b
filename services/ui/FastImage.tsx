import type {ComponentPropsWithRef} from 'react'
import {Image, type ImageProps, type ImageStyle, type StyleProp, StyleSheet, View} from 'react-native'
import {HostImage} from './HostImage'
import {isValidImageSource} from './isValidImageSource'

export interface FastImageProps extends Omit<ComponentPropsWithRef<typeof Image>, 'source' | 'style'> {
  source?: ImageProps['source'] | undefined
  /**
   * Source of an encrypted image on Android, decrypted by the host's native view. On iOS, `source` with `deCode` serves
   * the same purpose.
   */
  cloudSource?: object | undefined
  style?: StyleProp<ImageStyle>
}

/** Image, replaced by an empty view of the same size if its source is invalid. */
export function FastImage(props: FastImageProps) {
  const {source, cloudSource, style, ...rest} = props
  if ((cloudSource || Object(source).deCode) && HostImage)
    return (
      // On Android, only React Native's own views can have borders and rounded corners, so the wrapper draws them for
      // the native view.
      <View style={[style as object, {overflow: 'hidden'}]}>
        <HostImage {...props} style={StyleSheet.absoluteFill} />
      </View>
    )
  if (!isValidImageSource(source)) return <View testID={rest.testID} style={style as object} />
  return <Image {...rest} source={source} style={style} />
}
