import {View} from 'react-native'
import {CardText} from '../../common/CardText'
import {useConversation} from '../../conversation/useChat'
import type {ItemProps} from './itemProps'
import {OptionButton} from './OptionButton'

/** Question with buttons that send the user's choice to the agent. */
export function AnswerChoices({item: {question, choices}, newest}: ItemProps<'choices'>) {
  const {choose} = useConversation()
  return (
    <View style={{gap: 8}}>
      {question ? <CardText>{question}</CardText> : null}
      {choices.map(({text, params}, index) => (
        <OptionButton
          key={String(index)}
          text={text}
          disabled={!newest}
          onPress={() => choose(params)}
          elementId="ZUZedoz_linkJump_1d821d"
        />
      ))}
    </View>
  )
}
