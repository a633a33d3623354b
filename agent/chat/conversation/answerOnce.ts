import {AgentChat} from '../../core/services/chatServices'
import type {AnswerSource} from './answerSource'

const PATIENCE = 30_000

/** Fetches the whole answer with one request. */
export const answerOnce: AnswerSource = (request, on) => {
  const {planId, batchExecute, currentTaskIndex, page, ...fields} = request
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), PATIENCE)
  let isOver = false
  const end = () => {
    isOver = true
    clearTimeout(timer)
  }
  AgentChat(fields, abort.signal).then(
    result => {
      if (isOver) return
      end()
      on({type: 'answered', result})
    },
    // The request layer has already reported the error.
    () => {
      if (isOver) return
      end()
      on({type: 'failed', keep: false})
    },
  )
  return () => {
    end()
    abort.abort()
  }
}
