import {Image, type ImageProps} from '../common/Image'

export interface AvatarProps extends ImageProps {
  round?: boolean
  /** Corner radius if the avatar isn't round. */
  radius?: number
}

export const Avatar = ({size = 40, round = true, radius = 8, style, ...rest}: AvatarProps) => (
  <Image {...rest} size={size} style={[{borderRadius: round ? size / 2 : radius}, style]} />
)
