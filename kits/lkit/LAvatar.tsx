import {AppImage, type AppImageProps} from '@app/ui/AppImage'
import {useState} from 'react'
import {defaultImage} from './shareImages'

export interface LAvatarProps extends Omit<AppImageProps, 'fallback' | 'defaultSource'> {
  /** Image shown while `source` loads and if it fails to load. */
  defaultSource?: AppImageProps['fallback']
  /** Whether the avatar is a circle. Otherwise it's a square with rounded corners. */
  round?: boolean | undefined
  radius?: number | undefined
}

/** Avatar image. Changes to `source` after the first render are ignored. */
export function LAvatar({
  size = 40,
  source,
  defaultSource = defaultImage,
  round = true,
  radius = 0,
  style,
  ...rest
}: LAvatarProps) {
  const [initialSource] = useState(source)
  return (
    <AppImage
      {...rest}
      source={initialSource}
      fallback={defaultSource}
      size={size}
      style={[{borderRadius: round ? size / 2 : radius || 8}, style]}
    />
  )
}
