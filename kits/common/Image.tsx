import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {useImageHeightRatio} from '@app/ui/useImageHeightRatio'
import {useState} from 'react'
import {StyleSheet} from 'react-native'

export interface ImageProps extends AppImageProps {
  /** Whether to calculate the height from the image's aspect ratio and the width in `style`, but only once. */
  autoHeight?: boolean
}

export const Image = ({autoHeight, ...props}: ImageProps) =>
  autoHeight ? <FixedHeightImage {...props} /> : <AppImage {...props} />

/** Image whose height follows from its first source and width, and stays the same when they change. */
function FixedHeightImage(props: AppImageProps) {
  const [first] = useState({source: props.source, width: Number(StyleSheet.flatten(props.style)?.width) || 0})
  const height = first.width * useImageHeightRatio(first.source)
  return <AppImage {...props} style={[{height}, props.style]} />
}
