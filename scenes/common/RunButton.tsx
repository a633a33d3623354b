import {Icon, TouchableView} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {defineGlyph} from '@app/ui/glyph'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {Spinner} from '@app/ui/Spinner'
import {cross, tick} from '@app/ui/shapes'
import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet} from 'react-native'
import type {RunStatus} from './useRun'

interface RunButtonProps {
  status: RunStatus
  /** What a screen reader calls it. */
  label: string
  disabled?: boolean | undefined
  elementId: string
  testID?: string
  onPress(): void
}

const Tick = defineGlyph({size: 35, parts: [{d: tick, stroke: 80, color: '#FFFFFF'}]})
const Cross = defineGlyph({size: 35, parts: [{d: cross.join(''), stroke: 80, color: '#FFFFFF'}]})

/** Runs a scene, then shows how it goes and what came of it. */
export function RunButton({status, label, disabled, elementId, testID, onPress}: RunButtonProps) {
  const {colors, darkMode} = usePluginTheme()
  return (
    <TouchableView
      aria-label={label}
      aria-busy={status === 'loading'}
      elementId={elementId}
      testID={testID}
      disabled={disabled}
      onPress={status === 'none' ? onPress : () => undefined}
      style={styles.button}
    >
      {status === 'none' && <Icon name="smart_icon_click" size={35} darkMode={darkMode} />}
      {status === 'loading' && <Spinner size={35} color={colors.c10} />}
      {status === 'success' && <Result mark={<Tick color={colors.c10} />} fill={colors.c80} />}
      {status === 'error' && <Result mark={<Cross color={colors.c107} />} fill={colors.c30} />}
    </TouchableView>
  )
}

/** Grows into its place, a little over it and back. */
function Result({mark, fill}: {mark: React.ReactNode; fill: string}) {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const play = Animated.timing(progress, {
      toValue: 1,
      duration: 1500,
      easing: Easing.out(Easing.exp),
      useNativeDriver,
    })
    play.start()
    return () => play.stop()
  }, [progress])
  const scale = progress.interpolate({inputRange: [0, 0.6, 1], outputRange: [0.4, 1.1, 1]})
  return (
    <Animated.View style={[styles.result, {backgroundColor: fill, opacity: progress, transform: [{scale}]}]}>
      {mark}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {width: 59, minHeight: 70, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center'},
  result: {width: 35, height: 35, borderRadius: 17.5, alignItems: 'center', justifyContent: 'center'},
})
