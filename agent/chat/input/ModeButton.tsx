import {TouchableView} from '@app/kits/agent/agentKit'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {StyleSheet} from 'react-native'
import {ButtonIcon} from './ButtonIcon'

export interface ModeButtonProps {
  text: string
  onSend(): void
  isLocked: boolean
  isSpeechMode: boolean
  onSpeechModeChange(isSpeechMode: boolean): void
}

/** Button that sends the text. While the field is empty, it switches between typing and speaking instead. */
export function ModeButton({text, onSend, isLocked, isSpeechMode, onSpeechModeChange}: ModeButtonProps) {
  const isSendButton = text !== ''
  const switchLabel = getAriaLabel(isSpeechMode ? 'keyboard' : 'speak')
  function handlePress() {
    if (isSendButton) onSend()
    else onSpeechModeChange(!isSpeechMode)
  }
  return (
    <TouchableView
      aria-label={isSendButton ? getAriaLabel('send') : switchLabel}
      throttle={false}
      disabled={isLocked}
      onPress={handlePress}
      style={styles.button}
    >
      <ButtonIcon name="ai_assistant_btn_input_send" isShown={isSendButton} />
      <ButtonIcon name="ai_assistant_btn_switch_speak" isShown={!isSendButton && !isSpeechMode} />
      <ButtonIcon name="ai_assistant_btn_switch_keyboard" isShown={!isSendButton && isSpeechMode} />
    </TouchableView>
  )
}

const styles = StyleSheet.create({button: {width: 38, height: 38, userSelect: 'none'}})
