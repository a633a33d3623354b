import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {modeStyles} from './modeStyles'

interface SegmentHighlightProps {
  isArmed: boolean
  width: number
  height: number
  start: number
  top: number
  onEnd(): void
}

/** Highlight that enlarges the tapped segment of the chart before the screen for editing it opens. */
export function SegmentHighlight({isArmed, width, height, start, top, onEnd}: SegmentHighlightProps) {
  const {colors} = usePluginTheme()
  const [progress] = useState(() => new Animated.Value(0))
  const ended = useEffectEvent(onEnd)
  useEffect(() => {
    // Animate the size instead of the scale, which would stretch the border of a short segment.
    const grow = Animated.timing(progress, {toValue: 1, duration: 150, useNativeDriver: false})
    grow.start(({finished}) => finished && ended())
    return () => grow.stop()
  }, [progress])
  const between = (from: number, to: number) => progress.interpolate({inputRange: [0, 1], outputRange: [from, to]})
  return (
    <Animated.View
      style={[
        styles.segment,
        {
          start: between(start, start - 3),
          top: between(top, top - 7.5),
          width: between(width + 2, width + 6),
          height: between(height, height + 15),
          borderColor: colors.c43,
          backgroundColor: modeStyles[isArmed ? 'arm' : 'disarm'].pressedColor,
        },
      ]}
    />
  )
}

const styles = StyleSheet.create({segment: {position: 'absolute', borderWidth: 2, borderRadius: 4}})
