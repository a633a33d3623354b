import {QuestionDialog} from './QuestionDialog'
import {useQuestion} from './useQuestion'
import {useRegisterDialog} from './useRegisterDialog'

/** Dialog that any screen of this container can open for a question or a message. */
export function ContainerQuestionDialog() {
  const {ask, dialogProps} = useQuestion()
  useRegisterDialog('question', () => ({ask}))
  return <QuestionDialog align="center" {...dialogProps} />
}
