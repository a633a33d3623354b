import {useTheme} from '@app/kits/agent/theme'
import {Gradient} from '@app/ui/Gradient'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {type ReactNode, useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'

export interface FocusRingProps {
  isRotating: boolean
  dimmed: boolean
  children?: ReactNode
}

/** Border with a color gradient that rotates while the user can type. */
export function FocusRing({isRotating, dimmed, children}: FocusRingProps) {
  const {colors} = useTheme()
  const [rotation] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isRotating) return
    rotation.setValue(0)
    const round = Animated.timing(rotation, {toValue: 1, duration: 2000, easing: Easing.linear, useNativeDriver})
    const turning = Animated.loop(round)
    turning.start()
    return () => turning.stop()
  }, [rotation, isRotating])
  const rotate = rotation.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']})
  return (
    <View style={[styles.frame, dimmed && styles.dimmed]}>
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.middle]}>
        <Animated.View style={[styles.gradient, {transform: [{rotate}]}]}>
          <Gradient angle={90} colors={[colors.c32, colors.c109, colors.c10]} style={StyleSheet.absoluteFill} />
        </Animated.View>
      </View>
      <View style={[styles.inside, {backgroundColor: colors.c43}]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {padding: 1.5, borderRadius: 25, overflow: 'hidden'},
  dimmed: {opacity: 0.5},
  middle: {alignItems: 'center', justifyContent: 'center'},
  // Large enough to cover the corners at any angle.
  gradient: {width: '110%', aspectRatio: 1},
  inside: {borderRadius: 23.5, overflow: 'hidden'},
})
