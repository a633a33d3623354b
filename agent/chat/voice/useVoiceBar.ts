import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated} from 'react-native'
import {useAnimatedTransition} from '../common/useAnimatedTransition'
import {useVoice} from './useVoice'
import type {Recording} from './voiceState'

const TURN_RED_MS = 500

/**
 * Animates the voice bar in and out in place of the text field. `recording` stays set until the bar has disappeared.
 */
export function useVoiceBar() {
  const currentRecording = useVoice(state => (state.phase === 'recording' ? state : undefined))
  /** The current recording or, until the bar has disappeared, the last one. */
  const [shownRecording, setShownRecording] = useState<Recording | undefined>(currentRecording)
  if (currentRecording && currentRecording !== shownRecording) setShownRecording(currentRecording)

  // After a tap on the cancel icon, the icon turns red before the bar disappears.
  const willSend = shownRecording?.willSend ?? true
  const isCanceledByTap = shownRecording?.mode === 'tap' && !willSend
  const redIconOpacity = useAnimatedTransition(willSend ? 0 : 1, isCanceledByTap ? TURN_RED_MS : 100)

  const [barOpacity] = useState(() => new Animated.Value(0))
  const fadeIn = () => Animated.timing(barOpacity, {toValue: 1, duration: 500, useNativeDriver})
  const fadeOut = () =>
    Animated.timing(barOpacity, {
      toValue: 0,
      duration: 200,
      delay: isCanceledByTap ? TURN_RED_MS : 0,
      useNativeDriver,
    })

  const isRecording = currentRecording !== undefined
  const isBarShown = shownRecording !== undefined
  // An effect event, so that the animation doesn't restart when the delay changes.
  const createAnimation = useEffectEvent(() => (isRecording ? fadeIn() : fadeOut()))
  useEffect(() => {
    if (!isBarShown) return
    const animation = createAnimation()
    animation.start(({finished}) => {
      if (finished && !isRecording) setShownRecording(undefined)
    })
    return () => animation.stop()
  }, [isBarShown, isRecording])
  return {recording: shownRecording, barOpacity, redIconOpacity}
}
