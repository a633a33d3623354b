import {StyleSheet} from 'react-native'
import {AppImage, type AppImageProps} from './AppImage'
import {useImageHeightRatio} from './useImageHeightRatio'

/** Image whose height follows from its aspect ratio and the width in `style`. The height is 0 until the ratio is known. */
export function ProportionalImage(props: AppImageProps) {
  const width = Number(StyleSheet.flatten(props.style)?.width) || 0
  // If the image couldn't be measured, a change of its width retries it, for example when the phone is rotated.
  const heightRatio = useImageHeightRatio(props.source, width)
  return <AppImage {...props} style={[{height: width * heightRatio}, props.style]} />
}
