import {t} from '@app/runtime/i18n/t'
import type {StyleProp, TextStyle} from 'react-native'
import {CardText} from '../common/CardText'
import {isEndingSoon, MAX_RECORDING_SECONDS} from './voiceState'

/** Countdown shown in the last seconds of a recording. */
export function RecordingTimeLeft({seconds, style}: {seconds: number; style?: StyleProp<TextStyle>}) {
  const left = MAX_RECORDING_SECONDS - seconds
  if (!isEndingSoon(seconds) || left <= 0) return null
  return <CardText style={style}>{t('agent_voice_to_text_count_down', {param0: left})}</CardText>
}
