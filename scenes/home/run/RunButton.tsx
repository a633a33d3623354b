import {Icon, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {announceToScreenReader} from '@app/ui/announceToScreenReader'
import {defineGlyph} from '@app/ui/glyph'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {Spinner} from '@app/ui/Spinner'
import {cross, tick} from '@app/ui/shapes'
import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet} from 'react-native'
import type {RunStatus} from './useRun'

interface RunButtonProps {
  status: RunStatus
  /** Label for screen readers. */
  label: string
  disabled?: boolean | undefined
  elementId: string
  testID?: string
  onPress(): void
}

const Tick = defineGlyph({size: 35, parts: [{d: tick, stroke: 80, color: '#FFFFFF'}]})
const Cross = defineGlyph({size: 35, parts: [{d: cross.join(''), stroke: 80, color: '#FFFFFF'}]})

/** Button that runs a scene, then shows its progress and result. */
export function RunButton({status, label, disabled, elementId, testID, onPress}: RunButtonProps) {
  const {colors, darkMode} = usePluginTheme()
  function press() {
    if (status === 'none') onPress()
  }
  return (
    <TouchableView
      aria-label={label}
      aria-busy={status === 'loading'}
      elementId={elementId}
      testID={testID}
      disabled={disabled}
      onPress={press}
      style={styles.button}
    >
      {status === 'none' && <Icon name="smart_icon_click" size={35} darkMode={darkMode} />}
      {status === 'loading' && <Spinner size={35} color={colors.c10} />}
      {(status === 'success' || status === 'error') && <ResultIcon result={status} />}
    </TouchableView>
  )
}

const results = {
  success: {Mark: Tick, label: 'smart_scene_logs_perform_suc_toast', color: 'c80'},
  error: {Mark: Cross, label: 'smart_scene_logs_perform_fail_toast', color: 'c30'},
} as const

/** Result icon that scales in with a slight overshoot. */
function ResultIcon({result}: {result: keyof typeof results}) {
  const {colors} = usePluginTheme()
  const {Mark, label, color} = results[result]
  // Screen readers don't find the icon, because it's inside a button with a label of its own.
  useOnMount(() => announceToScreenReader(t(label)))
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
    <Animated.View
      role="img"
      aria-label={t(label)}
      style={[styles.result, {backgroundColor: colors[color], opacity: progress, transform: [{scale}]}]}
    >
      <Mark color={colors.c107} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {width: 59, minHeight: 70, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center'},
  result: {width: 35, height: 35, borderRadius: 17.5, alignItems: 'center', justifyContent: 'center'},
})
