import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Animation} from '@app/ui/Animation'
import {likeAnimation} from './animations'
import {HeartFilledIcon, HeartOutlineIcon} from './icons'

export interface LikeMarkProps {
  liked: boolean
  /** The user has just liked it: the heart beats once. */
  fresh: boolean
  size: number
  /** Of the outline while it is not liked. */
  color: string
}

/** A heart: outlined, or filled for what the user likes. */
export function LikeMark({liked, fresh, size, color}: LikeMarkProps) {
  const {darkMode} = usePluginTheme()
  if (!liked) return <HeartOutlineIcon size={size} color={color} />
  if (!fresh) return <HeartFilledIcon size={size} />
  return (
    <Animation source={likeAnimation[darkMode ? 'dark' : 'light']} loop={false} style={{width: size, height: size}} />
  )
}
