import {AgentChat} from '../../core/services/chatServices'
import type {AnswerEvent, AnswerSource} from './answerSource'

const TIMEOUT_MS = 30_000

/** Fetches the whole answer with one request. */
export const fetchAnswer: AnswerSource = (request, onEvent) => {
  // Only chats that stream their answers accept these four fields.
  const {planId, batchExecute, currentTaskIndex, page, ...fields} = request
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS)
  let isOver = false

  function finish(event: AnswerEvent) {
    if (isOver) return
    isOver = true
    clearTimeout(timer)
    onEvent(event)
  }

  AgentChat(fields, controller.signal).then(
    result => finish({type: 'answered', result}),
    // Don't report the error, as the request layer has already done so.
    () => finish({type: 'failed'}),
  )
  return () => {
    isOver = true
    clearTimeout(timer)
    controller.abort()
  }
}
