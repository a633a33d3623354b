import {StyleSheet} from 'react-native'
import {AppImage, type AppImageProps} from './AppImage'
import {useImageHeightRatio} from './useImageHeightRatio'

/** Image whose height follows from its aspect ratio and the width in `style`. The height is 0 until the ratio is known. */
export function ProportionalImage(props: AppImageProps) {
  const width = Number(StyleSheet.flatten(props.style)?.width) || 0
  const height = width * useImageHeightRatio(props.source)
  return <AppImage {...props} style={[{height}, props.style]} />
}
