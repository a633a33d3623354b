import {AgentIcon} from '@app/kits/agent/AgentIcon'
import {Text} from '@app/kits/agent/Text'
import {useTheme} from '@app/kits/agent/theme'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'
import {CircularProgress} from './CircularProgress'

const FADE_MS = 300
const GROW_MS = 200
/** Duration of the animation that replaces the progress with the outcome. */
export const OUTCOME_ANIMATION_MS = FADE_MS + GROW_MS

export interface DownloadStatusIconProps {
  /** `unknow` until the first download starts. */
  status: 'unknow' | 'loading' | 'success' | 'fail'
  /** Download progress from 0 to 100. */
  percentage: number
  /** Text inside the progress ring. */
  text: string
}

/** Round icon at the end of a file card. Shows that the file can be downloaded, then the progress and the outcome. */
export function DownloadStatusIcon({status, percentage, text}: DownloadStatusIconProps) {
  const {colors} = useTheme()
  const isOver = status === 'success' || status === 'fail'
  const [outcomeOpacity] = useState(() => new Animated.Value(0))
  const [outcomeScale] = useState(() => new Animated.Value(0.8))
  useEffect(() => {
    outcomeOpacity.setValue(0)
    outcomeScale.setValue(0.8)
    if (!isOver) return
    const fade = {toValue: 1, duration: FADE_MS, easing: Easing.out(Easing.quad), useNativeDriver}
    const grow = {toValue: 1, duration: GROW_MS, easing: Easing.out(Easing.back(1.2)), useNativeDriver}
    const entrance = Animated.sequence([Animated.timing(outcomeOpacity, fade), Animated.timing(outcomeScale, grow)])
    entrance.start()
    return () => entrance.stop()
  }, [isOver, outcomeOpacity, outcomeScale])

  const background = {backgroundColor: colors.c43}
  const downloadIcon = <AgentIcon name="icon_service_file_download" size={26} color={colors.c40} />
  if (status === 'unknow') return <View style={[styles.circle, background]}>{downloadIcon}</View>
  const progressOpacity = outcomeOpacity.interpolate({inputRange: [0, 1], outputRange: [1, 0]})
  return (
    <View style={styles.circle}>
      <Animated.View style={[styles.layer, {opacity: progressOpacity}]}>
        <ProgressRing percentage={percentage} text={text} />
      </Animated.View>
      {isOver && (
        <Animated.View
          style={[
            styles.layer,
            styles.circle,
            background,
            {opacity: outcomeOpacity, transform: [{scale: outcomeScale}]},
          ]}
        >
          {downloadIcon}
          <View style={styles.mark}>
            <AgentIcon name={status === 'success' ? 'icon_ok' : 'icon_error'} size={14} />
          </View>
        </Animated.View>
      )}
    </View>
  )
}

/** Ring that fills with the progress of the download, around a text. */
function ProgressRing({percentage, text}: {percentage: number; text: string}) {
  const {colors} = useTheme()
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const easing = Easing.out(Easing.quad)
    Animated.timing(progress, {toValue: percentage, duration: 300, easing, useNativeDriver: false}).start()
  }, [progress, percentage])
  return (
    <>
      <CircularProgress colors={colors} progressAnim={progress} />
      <Text size={10} color={colors.c40} style={styles.text}>
        {text}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  circle: {width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center'},
  layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  text: {position: 'absolute'},
  mark: {position: 'absolute', end: 3, bottom: 3},
})
