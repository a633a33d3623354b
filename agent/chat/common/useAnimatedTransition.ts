import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useRef, useState} from 'react'
import {Animated} from 'react-native'

/** Returns an animated value that starts at `target` and animates to it whenever it changes. */
export function useAnimatedTransition(target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target))
  const previousTarget = useRef(target)
  useEffect(() => {
    if (previousTarget.current === target) return
    previousTarget.current = target
    Animated.timing(value, {toValue: target, duration, useNativeDriver}).start()
  }, [value, target, duration])
  useEffect(() => () => value.stopAnimation(), [value])
  return value
}
