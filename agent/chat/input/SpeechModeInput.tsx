import {HoldToTalk} from '../voice/HoldToTalk'
import {ChatInputField, type QuestionInputProps} from './ChatInputField'
import {ModeButton} from './ModeButton'
import {useSpeechMode} from './useSpeechMode'

/** Input field of the mainland edition. In speech mode, an area to hold while speaking replaces the text. */
export function SpeechModeInput({onSend, ...field}: QuestionInputProps) {
  const {text, isLocked} = field
  const {isSpeechMode, changeSpeechMode} = useSpeechMode()
  return (
    <ChatInputField
      {...field}
      maxLength={100}
      textStyle={{opacity: isSpeechMode ? 0 : 1}}
      speechView={isSpeechMode && <HoldToTalk isLocked={isLocked} />}
      actionButton={
        <ModeButton
          text={text}
          onSend={onSend}
          isLocked={isLocked}
          isSpeechMode={isSpeechMode}
          onSpeechModeChange={changeSpeechMode}
        />
      }
    />
  )
}
