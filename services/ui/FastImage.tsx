import type {ComponentPropsWithRef} from 'react'
import {Image, type ImageProps, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {checkImageSource} from './checkImageSource'
import {HostImage} from './HostImage'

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
  // The styles of images also apply to views, except for those that only images have, such as `tintColor`.
  const viewStyle = style as StyleProp<ViewStyle>
  const isEncrypted = Boolean(cloudSource) || hasDecryptionCode(source)
  if (isEncrypted && HostImage)
    return (
      // On Android, only React Native's own views can have borders and rounded corners, so the wrapper draws them for
      // the native view.
      <View style={[viewStyle, {overflow: 'hidden'}]}>
        <HostImage {...props} style={StyleSheet.absoluteFill} />
      </View>
    )
  if (!checkImageSource(source)) return <View testID={rest.testID} style={viewStyle} />
  return <Image {...rest} source={source} style={style} />
}

const hasDecryptionCode = (source: FastImageProps['source']): boolean =>
  typeof source === 'object' && source !== null && 'deCode' in source && Boolean(source.deCode)
