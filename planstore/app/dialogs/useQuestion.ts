import {useState} from 'react'
import type {DialogQuestion} from '../../core/containers'

/** State of a `QuestionDialog`, and the function that opens it. */
export function useQuestion() {
  const [question, setQuestion] = useState<DialogQuestion>()
  const [isOpen, setOpen] = useState(false)

  function ask(newQuestion: DialogQuestion) {
    setQuestion(newQuestion)
    setOpen(true)
  }
  return {ask, dialogProps: {question, isOpen, onHide: () => setOpen(false)}}
}
