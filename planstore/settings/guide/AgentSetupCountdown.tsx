import {useRoot} from '@app/runtime/plugin/useRoot'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {businessText} from '../../core/texts/businessText'

interface AgentSetupCountdownProps {
  onActivate(): void
  /** Called when the countdown has ended. */
  onTimeout(): void
}

/**
 * Countdown that opens the agent's setup after three seconds in the foreground, with a button that opens it at once.
 */
export function AgentSetupCountdown({onActivate, onTimeout}: AgentSetupCountdownProps) {
  const {colors} = usePluginTheme()
  const {isInFront} = useRoot()
  const navigation = useNavigation()
  const [secondsLeft, setSecondsLeft] = useState(3)
  const [isStopped, setStopped] = useState(false)
  const tick = useEffectEvent(() => {
    const newSecondsLeft = secondsLeft - 1
    setSecondsLeft(newSecondsLeft)
    // The screen stays mounted while it animates out after the user has left, so check that it still has focus.
    if (newSecondsLeft === 0 && navigation.isFocused()) onTimeout()
  })
  useEffect(() => {
    if (isStopped || secondsLeft === 0 || !isInFront) return
    const timer = setTimeout(tick, 1000)
    return () => clearTimeout(timer)
  }, [secondsLeft, isStopped, isInFront])
  return (
    <>
      <AppText size={14} color={colors.c41} style={styles.hint}>
        {secondsLeft > 0 ? businessText('plan_automatic_redirect_countdown_tip', {param0: secondsLeft}) : ''}
      </AppText>
      <ThemedButton
        elementId="vas_agentGuideSetup_activate_37d7h9"
        style={styles.button}
        disabled={isStopped || secondsLeft === 0}
        onPress={() => {
          setStopped(true)
          onActivate()
        }}
      >
        {businessText('plan_activation_agent_go_button')}
      </ThemedButton>
    </>
  )
}

const styles = StyleSheet.create({
  hint: {minHeight: 20, textAlign: 'center'},
  button: {alignSelf: 'center', width: 240},
})
