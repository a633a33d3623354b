import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated} from 'react-native'

/** A value that moves to each new target. It starts at the first one. */
export function useMove(target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target))
  const move = useEffectEvent((toValue: number) => Animated.timing(value, {toValue, duration, useNativeDriver}))
  useEffect(() => {
    const run = move(target)
    run.start()
    return () => run.stop()
  }, [target])
  return value
}
