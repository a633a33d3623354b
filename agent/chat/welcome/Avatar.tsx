import {Animation} from '@app/ui/Animation'
import {useEffect, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {animations} from '../../core/animations'

const RETRY_DELAY_MS = 500

/** Animated avatar of the agent. If the phone fails to play the animation, it is tried again. */
export function Avatar({style}: {style?: StyleProp<ViewStyle>}) {
  const [{round, failed}, setPlay] = useState({round: 0, failed: false})
  useEffect(() => {
    if (!failed) return
    const timer = setTimeout(() => setPlay({round: round + 1, failed: false}), RETRY_DELAY_MS)
    return () => clearTimeout(timer)
  }, [failed, round])
  return (
    <Animation
      key={round}
      source={animations.avatar}
      renderMode="HARDWARE"
      onFailure={() => setPlay({round, failed: true})}
      style={style}
    />
  )
}
