import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {scaleSize} from '@app/ui/metrics'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {Spinner} from '@app/ui/Spinner'
import {useEffect, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'

/**
 * Spinner in the theme color, centered in a view that fills its parent. It fades in, so that it doesn't flash during a
 * short wait.
 */
export function Loading({size = 25}: {size?: number}) {
  const {colors} = usePluginTheme()
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const fade = Animated.timing(opacity, {toValue: 1, duration: 200, useNativeDriver})
    fade.start()
    return () => fade.stop()
  }, [opacity])
  return (
    <Animated.View role="status" style={[styles.fill, {opacity}]}>
      <Spinner size={scaleSize(size)} color={colors.c10} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  fill: {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'},
})
