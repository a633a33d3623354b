import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {Animated} from 'react-native'

/** Returns an animated value that starts at `target` and animates to it whenever it changes. */
export function useAnimatedTransition(target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target))
  const goal = useRef(target)
  const move = useEffectEvent((toValue: number) => Animated.timing(value, {toValue, duration, useNativeDriver}))
  useEffect(() => {
    if (goal.current === target) return
    goal.current = target
    move(target).start()
  }, [target])
  useEffect(() => () => value.stopAnimation(), [value])
  return value
}
