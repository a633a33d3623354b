import type {CardName, CardQuestion} from '../conversation/entries'
import {ChipCard} from './ChipCard'
import {questionCardConfigs} from './cardConfigs'
import {FunctionsCard} from './FunctionsCard'
import {QuestionCard} from './QuestionCard'

export interface WelcomeCardProps {
  card: CardName
  /** Currently always empty, because cards only come from the history, which doesn't include their questions. */
  questions: readonly CardQuestion[]
}

/** Card with suggested questions on one topic. */
export function WelcomeCard({card, ...rest}: WelcomeCardProps) {
  if (card === 'commonFunction') return <FunctionsCard {...rest} />
  if (card === 'customerService') return <ChipCard {...rest} />
  return <QuestionCard config={questionCardConfigs[card]} {...rest} />
}
