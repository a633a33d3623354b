import {useEffect, useState} from 'react'
import {Animated, Easing} from 'react-native'
import {useNativeDriver} from './nativeDriver'

export interface SpinnerProps {
  size?: number
  color: string
}

/** Loading spinner: an arc that rotates while it is mounted. */
export function Spinner({size = 26, color}: SpinnerProps) {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const spin = Animated.loop(
      Animated.timing(turn, {toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver}),
    )
    spin.start()
    return () => spin.stop()
  }, [turn])
  return (
    <Animated.View
      role="progressbar"
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: Math.max(2, size / 11),
        borderColor: color,
        borderTopColor: 'transparent',
        transform: [{rotate: turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']})}],
      }}
    />
  )
}
