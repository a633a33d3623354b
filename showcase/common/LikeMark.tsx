import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Animation} from '@app/ui/Animation'
import {useState} from 'react'
import {likeAnimation} from './animations'
import {HeartFilledIcon, HeartOutlineIcon} from './icons'

export interface LikeMarkProps {
  liked: boolean
  size: number
  /** Of the outline while it is not liked. */
  color: string
}

/** A heart: outlined, or filled for what the user likes. It beats once for a new like. */
export function LikeMark({liked, size, color}: LikeMarkProps) {
  const {darkMode} = usePluginTheme()
  const [isOld, setOld] = useState(liked)
  if (isOld && !liked) setOld(false)
  if (!liked) return <HeartOutlineIcon size={size} color={color} />
  if (isOld) return <HeartFilledIcon size={size} />
  return (
    <Animation source={likeAnimation[darkMode ? 'dark' : 'light']} loop={false} style={{width: size, height: size}} />
  )
}
