import {useTheme} from '@app/kits/agent/theme'
import {Text} from 'react-native'
import {CardText} from '../common/CardText'
import {useConversation} from '../conversation/useChat'
import {useTypewriter} from './useTypewriter'

/** Types out the first text of the newest answer, letter by letter. Most other items appear only after that. */
export function TypewriterText({id, text}: {id: string; text: string}) {
  const {colors} = useTheme()
  const {onTypingEnd} = useConversation()
  const wholeText = text.trimEnd()
  const typedText = useTypewriter(wholeText, {duration: 'perLetter', onEnd: () => onTypingEnd(id)})
  return (
    <CardText>
      {typedText}
      {/* `c00` is a transparent white. Until React Native 0.89, Android ignores the color "transparent" in a text. */}
      <Text style={{color: colors.c00}}>{getRestOfWord(wholeText.slice(typedText.length))}</Text>
    </CardText>
  )
}

/**
 * Returns the end of the word that is being typed. It is laid out already, as the word would otherwise move to the next
 * line while it grows. Chinese and Japanese letters count as words, together with the punctuation around them.
 */
const getRestOfWord = (untypedText: string) => /^\S?[^\s\u3040-\u9FFF]*/.exec(untypedText)?.[0]
