import {AgentChat} from '../../core/services/chatServices'
import type {AnswerSource} from './answerSource'

const TIMEOUT_MS = 30_000

/** Fetches the whole answer with one request. */
export const fetchAnswer: AnswerSource = (request, onEvent) => {
  const {planId, batchExecute, currentTaskIndex, page, ...fields} = request
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), TIMEOUT_MS)
  let isOver = false
  const end = () => {
    isOver = true
    clearTimeout(timer)
  }
  AgentChat(fields, abort.signal).then(
    result => {
      if (isOver) return
      end()
      onEvent({type: 'answered', result})
    },
    // Don't report the error, as the request layer has already done so.
    () => {
      if (isOver) return
      end()
      onEvent({type: 'failed', keep: false})
    },
  )
  return () => {
    end()
    abort.abort()
  }
}
