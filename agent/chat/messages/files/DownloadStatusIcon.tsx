import {AgentIcon} from '@app/kits/agent/AgentIcon'
import {Text} from '@app/kits/agent/Text'
import {useTheme} from '@app/kits/agent/theme'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'
import {CircularProgress} from './CircularProgress'

export const FADE_MS = 300
export const GROW_MS = 200

export interface DownloadStatusIconProps {
  status: 'unknow' | 'loading' | 'success' | 'fail'
  /** Download progress from 0 to 100. */
  percentage: number
  /** Text inside the progress ring. */
  text: string
}

/** Round icon at the end of a file card. Shows that the file can be downloaded, then the progress and the outcome. */
export function DownloadStatusIcon({status, percentage, text}: DownloadStatusIconProps) {
  const {colors} = useTheme()
  const [ring] = useState(() => new Animated.Value(0))
  const [result] = useState(() => new Animated.Value(0))
  const [scale] = useState(() => new Animated.Value(0.8))

  useEffect(() => {
    const easing = Easing.out(Easing.quad)
    Animated.timing(ring, {toValue: percentage, duration: FADE_MS, easing, useNativeDriver: false}).start()
  }, [ring, percentage])

  const isOver = status === 'success' || status === 'fail'
  useEffect(() => {
    result.setValue(0)
    scale.setValue(0.8)
    if (!isOver) return
    const fade = {toValue: 1, duration: FADE_MS, easing: Easing.out(Easing.quad), useNativeDriver}
    const grow = {toValue: 1, duration: GROW_MS, easing: Easing.out(Easing.back(1.2)), useNativeDriver}
    const showing = Animated.sequence([Animated.timing(result, fade), Animated.timing(scale, grow)])
    showing.start()
    return () => showing.stop()
  }, [isOver, result, scale])

  const icon = <AgentIcon name="icon_service_file_download" size={26} color={colors.c40} />
  if (status === 'unknow') return <View style={[styles.circle, {backgroundColor: colors.c43}]}>{icon}</View>
  const fadeOut = result.interpolate({inputRange: [0, 1], outputRange: [1, 0]})
  return (
    <View style={styles.circle}>
      <Animated.View style={[styles.layer, {opacity: fadeOut}]}>
        <CircularProgress colors={colors} progressAnim={ring} />
        <Text size={10} color={colors.c40} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
      {isOver && (
        <Animated.View
          style={[styles.layer, styles.circle, {backgroundColor: colors.c43, opacity: result, transform: [{scale}]}]}
        >
          {icon}
          <View style={styles.mark}>
            <AgentIcon name={status === 'success' ? 'icon_ok' : 'icon_error'} size={14} />
          </View>
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center'},
  layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  text: {position: 'absolute'},
  mark: {position: 'absolute', end: 3, bottom: 3},
})
