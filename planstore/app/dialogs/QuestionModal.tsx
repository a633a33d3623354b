import {useState} from 'react'
import type {Question} from '../../core/containers'
import {QuestionDialog} from './QuestionDialog'
import {useContainerDialog} from './useContainerDialog'

/** Dialog that any screen of this container can open for a question or a message. */
export function QuestionModal() {
  const [isOpen, setOpen] = useState(false)
  const [question, setQuestion] = useState<Question>()
  useContainerDialog('question', () => ({
    ask(question) {
      setQuestion(question)
      setOpen(true)
    },
  }))
  return <QuestionDialog align="center" question={question} isOpen={isOpen} onHide={() => setOpen(false)} />
}
