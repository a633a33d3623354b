import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {modeStyles} from './modeStyles'
import type {ArmMode} from './weekPlan'

interface SegmentHighlightProps {
  mode: ArmMode
  width: number
  height: number
  start: number
  top: number
  onEnd(): void
}

/** Highlight that enlarges the tapped segment of the chart before the screen for editing it opens. */
export function SegmentHighlight({mode, width, height, start, top, onEnd}: SegmentHighlightProps) {
  const {colors} = usePluginTheme()
  const [progress] = useState(() => new Animated.Value(0))
  const ended = useEffectEvent(onEnd)
  useEffect(() => {
    // Animate the size instead of the scale, which would stretch the border of a short segment.
    const grow = Animated.timing(progress, {toValue: 1, duration: 150, useNativeDriver: false})
    grow.start(({finished}) => {
      if (finished) ended()
    })
    return () => grow.stop()
  }, [progress])
  const interpolate = (from: number, to: number) => progress.interpolate({inputRange: [0, 1], outputRange: [from, to]})
  return (
    <Animated.View
      style={[
        styles.segment,
        {
          start: interpolate(start, start - 3),
          top: interpolate(top, top - 7.5),
          width: interpolate(width + 2, width + 6),
          height: interpolate(height, height + 15),
          borderColor: colors.c43,
          backgroundColor: modeStyles[mode].pressedColor,
        },
      ]}
    />
  )
}

const styles = StyleSheet.create({segment: {position: 'absolute', borderWidth: 2, borderRadius: 4}})
