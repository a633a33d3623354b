import {useState} from 'react'
import {QuestionDialog} from '../../common/dialogs/QuestionDialog'
import type {Question} from '../../core/containers'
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
  return <QuestionDialog question={question} isOpen={isOpen} onHide={() => setOpen(false)} />
}
