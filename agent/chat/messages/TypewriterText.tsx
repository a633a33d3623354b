import {CardText} from '../common/CardText'
import {useConversation} from '../conversation/useChat'
import {useTypewriter} from './useTypewriter'

/** Types out the first text of the newest answer, letter by letter. Most other items appear only after that. */
export function TypewriterText({id, text}: {id: string; text: string}) {
  const {onTypingEnd} = useConversation()
  const typedText = useTypewriter(text.trimEnd(), {duration: 'perLetter', onEnd: () => onTypingEnd(id)})
  return <CardText>{typedText}</CardText>
}
