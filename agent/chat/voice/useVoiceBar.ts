import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated} from 'react-native'
import {useAnimatedTransition} from '../common/useAnimatedTransition'
import {useVoice} from './useVoice'
import type {Recording} from './voiceState'

const RED_MS = 500

/**
 * Animates the voice bar in and out in place of the text field. `recording` stays set until the bar has disappeared.
 */
export function useVoiceBar() {
  const current = useVoice(state => (state.phase === 'recording' ? state : undefined))
  const [recording, setRecording] = useState<Recording | undefined>(current)
  if (current && current !== recording) setRecording(current)
  const [barOpacity] = useState(() => new Animated.Value(0))

  // After a tap on the cancel icon, the icon turns red before the bar disappears.
  const isCanceled = recording?.mode === 'tap' && !recording.willSend
  const redIconOpacity = useAnimatedTransition(recording?.willSend === false ? 1 : 0, isCanceled ? RED_MS : 100)

  const isRecording = current !== undefined
  const isPresent = recording !== undefined
  const animateTo = useEffectEvent((toValue: number) => {
    const delay = !toValue && isCanceled ? RED_MS : 0
    return Animated.timing(barOpacity, {toValue, duration: toValue ? 500 : 200, delay, useNativeDriver})
  })
  useEffect(() => {
    if (!isPresent) return
    const animation = animateTo(isRecording ? 1 : 0)
    animation.start(({finished}) => finished && !isRecording && setRecording(undefined))
    return () => animation.stop()
  }, [isPresent, isRecording])
  return {recording, barOpacity, redIconOpacity}
}
