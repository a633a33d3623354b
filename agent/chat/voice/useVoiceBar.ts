import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated} from 'react-native'
import type {Recording, VoiceRun} from './voiceReducer'

const move = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {toValue, duration, useNativeDriver})

const RED_MS = 500

/** How the voice bar takes the text's place and leaves it. It outlives its recording by the way out. */
export function useVoiceBar(run: VoiceRun) {
  const current = run.phase === 'recording' ? run : undefined
  const [recording, setRecording] = useState<Recording | undefined>(current)
  if (current && current !== recording) setRecording(current)
  const [shown] = useState(() => new Animated.Value(0))
  const [red] = useState(() => new Animated.Value(0))

  const isRecording = current !== undefined
  // A tapped cancel face turns red first.
  const isCancelled = recording?.way === 'tap' && !recording.keep
  const turn = useEffectEvent((toValue: number) => move(red, toValue, isCancelled ? RED_MS : 100))
  const leave = useEffectEvent(() => Animated.sequence([Animated.delay(isCancelled ? RED_MS : 0), move(shown, 0, 200)]))
  useEffect(() => {
    const way = isRecording ? move(shown, 1, 500) : leave()
    way.start(({finished}) => finished && !isRecording && setRecording(undefined))
    return () => way.stop()
  }, [shown, isRecording])
  const isRed = recording?.keep === false
  useEffect(() => {
    const turning = turn(isRed ? 1 : 0)
    turning.start()
    return () => turning.stop()
  }, [isRed])
  return {recording, shown, red}
}
