import {Picture, type PictureProps} from '@app/ui/Picture'
import {useState} from 'react'
import {LTouchableView} from './LTouchableView'
import {defaultImage} from './sharePictures'

export interface LAvatarProps extends Omit<PictureProps, 'fallback' | 'autoHeight' | 'defaultSource'> {
  /** Shown while the picture loads and after it has failed. */
  defaultSource?: PictureProps['fallback']
  /** A circle; else a square with round corners. */
  round?: boolean | undefined
  radius?: number | undefined
}

/** A picture of someone. It keeps the source that it was first shown with. */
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
