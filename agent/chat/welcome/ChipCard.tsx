import {TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {CardText} from '../common/CardText'
import type {CardQuestion} from '../conversation/entries'
import {CardFrame} from './CardFrame'
import {chipCardConfig} from './cardConfigs'
import {shuffle} from './shuffle'
import {useAskFromCard} from './useAskFromCard'
import type {WelcomeCardProps} from './WelcomeCard'

const PAGE_SIZE = 10

/** Card that shows ten questions at a time. The one that leads to customer service always comes last. */
export function ChipCard({questions}: Omit<WelcomeCardProps, 'card'>) {
  const {colors} = useTheme()
  const {isLocked, ask} = useAskFromCard()
  const humanAgentQuestion = questions.find(({toolName}) => toolName === 'routeCustomerService')
  const [otherQuestions, setOtherQuestions] = useState<readonly CardQuestion[]>(() =>
    questions.filter(question => question !== humanAgentQuestion),
  )
  const shownQuestions = humanAgentQuestion
    ? [...otherQuestions.slice(0, PAGE_SIZE - 1), humanAgentQuestion]
    : otherQuestions.slice(0, PAGE_SIZE)
  const {source, ...head} = chipCardConfig
  return (
    <CardFrame
      {...head}
      onRefresh={otherQuestions.length > PAGE_SIZE ? () => setOtherQuestions(shuffle(otherQuestions)) : undefined}
      refreshId={`ZUZedoz_${source}Refresh_65fg12as`}
    >
      <View style={styles.chips}>
        {shownQuestions.map(question => (
          <TouchableView
            key={questions.indexOf(question)}
            elementId={`ZUZedoz_${source}SendQuestion_90sdf8h6`}
            disabled={isLocked}
            onPress={() => ask(question)}
            style={[styles.chip, {backgroundColor: colors.c54}, isLocked && styles.dimmed]}
          >
            <CardText>{question.question}</CardText>
          </TouchableView>
        ))}
      </View>
    </CardFrame>
  )
}

const styles = StyleSheet.create({
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  chip: {paddingHorizontal: 12, paddingVertical: 8, borderRadius: 18},
  dimmed: {opacity: 0.3},
})
