import {useState} from 'react'
import type {DialogQuestion} from '../../core/containers'
import {QuestionDialog} from './QuestionDialog'
import {useRegisterDialog} from './useRegisterDialog'

/** Dialog that any screen of this container can open for a question or a message. */
export function ContainerQuestionDialog() {
  const [isOpen, setOpen] = useState(false)
  const [question, setQuestion] = useState<DialogQuestion>()
  useRegisterDialog('question', () => ({
    ask(question) {
      setQuestion(question)
      setOpen(true)
    },
  }))
  return <QuestionDialog align="center" question={question} isOpen={isOpen} onHide={() => setOpen(false)} />
}
