import {Image, TouchableView} from '@app/kits/agent/agentKit'
import {Toast} from '@app/kits/agent/Toast'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {Animation} from '@app/ui/Animation'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {animations} from '../../core/animations'
import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import type {AnswerEntry} from '../conversation/entries'
import {useConversation} from '../conversation/useChat'

const USEFUL = 1
const USELESS = 0

/** Buttons for rating an answer as useful or not. Each change of the rating is sent to the server. */
export function AnswerFeedback({answer: {messageId, score}, newest}: {answer: AnswerEntry; newest: boolean}) {
  const {rate} = useConversation()
  const [isAnimating, setAnimating] = useState(false)
  useEffect(() => {
    if (!isAnimating) return
    const timer = setTimeout(() => setAnimating(false), 2000)
    return () => clearTimeout(timer)
  }, [isAnimating])

  function changeScore(newScore: 0 | 1) {
    if (newScore === score) return
    const isUseful = newScore === USEFUL
    Toast.info(isUseful ? t('feedback_prompt1', {param0: t('application_name_cn')}) : t('feedback_prompt2'))
    setAnimating(isUseful)
    rate(messageId, newScore)
  }

  const size = scaleElementSize(24)
  const buttonProps = {throttle: false, disabled: !newest, hitSlop: 8} as const
  return (
    <View style={[styles.row, !newest && styles.faded]}>
      <TouchableView
        {...buttonProps}
        aria-label={getAriaLabel('useful')}
        aria-pressed={score === USEFUL}
        onPress={() => changeScore(USEFUL)}
        elementId="ZUZedoz_evaluateGood_awd12j"
      >
        <Image
          source={getRemoteSourceUri(score === USEFUL && !isAnimating ? 'ai_icon_useful_h' : 'ai_icon_useful_n')}
          size={size}
          style={isAnimating && styles.hidden}
        />
        {isAnimating && <Animation source={animations.thumbsUp} loop={false} style={StyleSheet.absoluteFill} />}
      </TouchableView>
      <TouchableView
        {...buttonProps}
        aria-label={getAriaLabel('useless')}
        aria-pressed={score === USELESS}
        onPress={() => changeScore(USELESS)}
        elementId="ZUZedoz_evaluateBad_ajv12j"
      >
        <Image source={getRemoteSourceUri(score === USELESS ? 'ai_icon_useless_h' : 'ai_icon_useless_n')} size={size} />
      </TouchableView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 16, marginStart: 'auto'},
  faded: {opacity: 0.3},
  hidden: {opacity: 0},
})
