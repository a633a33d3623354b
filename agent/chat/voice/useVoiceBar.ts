import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated} from 'react-native'
import {useMove} from '../common/useMove'
import type {Recording, VoiceRun} from './voiceReducer'

const RED_MS = 500

/**
 * Animates the voice bar in and out in place of the text field. `recording` stays set until the bar has disappeared.
 */
export function useVoiceBar(run: VoiceRun) {
  const current = run.phase === 'recording' ? run : undefined
  const [recording, setRecording] = useState<Recording | undefined>(current)
  if (current && current !== recording) setRecording(current)
  const [shown] = useState(() => new Animated.Value(0))

  // After a tap on the cancel icon, the icon turns red before the bar disappears.
  const isCancelled = recording?.way === 'tap' && !recording.keep
  const red = useMove(recording?.keep === false ? 1 : 0, isCancelled ? RED_MS : 100)

  const isRecording = current !== undefined
  const isPresent = recording !== undefined
  const move = useEffectEvent((toValue: number) => {
    const delay = !toValue && isCancelled ? RED_MS : 0
    return Animated.timing(shown, {toValue, duration: toValue ? 500 : 200, delay, useNativeDriver})
  })
  useEffect(() => {
    if (!isPresent) return
    const way = move(isRecording ? 1 : 0)
    way.start(({finished}) => finished && !isRecording && setRecording(undefined))
    return () => way.stop()
  }, [isPresent, isRecording])
  return {recording, shown, red}
}
