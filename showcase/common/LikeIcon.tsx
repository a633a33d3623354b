import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Animation} from '@app/ui/Animation'
import {useState} from 'react'
import {likeAnimation} from './animations'
import {HeartFilledIcon, HeartOutlineIcon} from './icons'

export interface LikeIconProps {
  liked: boolean
  size: number
  /** Color of the outline while the product isn't liked. */
  color: string
}

/** Heart icon, filled if the user likes the product. A new like is animated once. */
export function LikeIcon({liked, size, color}: LikeIconProps) {
  const {darkMode} = usePluginTheme()
  /** Whether the like was already there when the icon appeared, and hasn't been removed since. */
  const [isEarlierLike, setEarlierLike] = useState(liked)
  if (isEarlierLike && !liked) setEarlierLike(false)
  if (!liked) return <HeartOutlineIcon size={size} color={color} />
  if (isEarlierLike) return <HeartFilledIcon size={size} />
  return (
    <Animation source={likeAnimation[darkMode ? 'dark' : 'light']} loop={false} style={{width: size, height: size}} />
  )
}
