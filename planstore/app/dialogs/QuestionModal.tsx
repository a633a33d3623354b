import {useState} from 'react'
import type {Question} from '../../core/containers'
import {QuestionDialog} from './QuestionDialog'
import {useContainerDialog} from './useContainerDialog'

/** Asks, or tells, what the screens of this container have to say over all of them. */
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
