import {Picture, type PictureProps} from '@app/ui/Picture'
import {useState} from 'react'
import {LTouchableView} from './LTouchableView'
import {defaultImage} from './sharePictures'

export interface LAvatarProps extends Omit<PictureProps, 'fallback' | 'autoHeight' | 'defaultSource'> {
  /** Shown while the image loads and if it fails to load. */
  defaultSource?: PictureProps['fallback']
  /** Whether the avatar is a circle. Otherwise it's a square with rounded corners. */
  round?: boolean | undefined
  radius?: number | undefined
}

/** Avatar image. Later changes of `source` are ignored. */
export function LAvatar({
  size = 40,
  source,
  defaultSource = defaultImage,
  round = true,
  radius = 0,
  style,
  ...rest
}: LAvatarProps) {
  const [first] = useState(source)
  return (
    <Picture
      {...rest}
      touchable={LTouchableView}
      source={first}
      fallback={defaultSource}
      size={size}
      style={[{borderRadius: round ? size / 2 : radius || 8}, style]}
    />
  )
}
