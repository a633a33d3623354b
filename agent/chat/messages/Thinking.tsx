import {Image} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {Animation} from '@app/ui/Animation'
import {StyleSheet, View} from 'react-native'
import {animations} from '../../core/animations'
import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'
import {CardText} from '../common/CardText'
import type {AnswerEntry} from '../conversation/entries'
import {useChat, useConversation} from '../conversation/useChat'
import {useTypewriter} from './useTypewriter'

/** Thinking lines of an answer, which tell the user what the agent does to find it. */
export function Thinking({answer}: {answer: AnswerEntry}) {
  const {colors} = useTheme()
  const isOver = answer.stage === 'typing' || answer.stage === 'done'
  // The answer was probably interrupted, so its thinking lines are all there is to show.
  if (isOver && !answer.items.length) return <ThinkingLines id={answer.id} />

  const side = scaleElementSize(20)
  return (
    <View style={[styles.block, isOver && [styles.over, {borderColor: colors.c52}]]}>
      <View style={styles.title}>
        {isOver ? (
          <Image source={getRemoteSourceUri('agent_talking_icon_thinking')} size={side} />
        ) : (
          <Animation source={animations.ai_loading} style={{width: side, height: side}} />
        )}
        <CardText bold style={styles.label}>
          {t(isOver ? 'agent_common_understanding_intent_done_tips' : 'agent_common_understanding_intent_tips')}
        </CardText>
      </View>
      {isOver ? <ThinkingLines id={answer.id} /> : <TypedThinkingLines answer={answer} />}
    </View>
  )
}

function ThinkingLines({id}: {id: string}) {
  const {colors} = useTheme()
  const lines = useChat(({thinking}) => thinking[id])
  return (
    <CardText size="small" color={colors.c41}>
      {lines}
    </CardText>
  )
}

/** A separate component, so that nothing else re-renders when a thinking line arrives. */
function TypedThinkingLines({answer: {id, stage}}: {answer: AnswerEntry}) {
  const {colors} = useTheme()
  const {onTypingEnd} = useConversation()
  const lines = useChat(({thinking}) => thinking[id] ?? '')
  const shown = useTypewriter(lines, {
    duration: 'fixed',
    isStreaming: stage === 'thinking',
    onEnd: () => onTypingEnd(id),
  })
  return (
    <CardText size="small" color={colors.c41}>
      {shown}
    </CardText>
  )
}

const styles = StyleSheet.create({
  block: {gap: 6},
  over: {paddingBottom: 12, borderBottomWidth: StyleSheet.hairlineWidth},
  title: {flexDirection: 'row', alignItems: 'center', gap: 6},
  label: {flexShrink: 1},
})
