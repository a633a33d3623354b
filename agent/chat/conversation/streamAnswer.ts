import {getErrorCode, WRONG_DATE} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {isValidDate, updateServerDate} from '@app/runtime/request/requestTime'
import {openSignedStream} from '@app/runtime/request/stream'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {readApp} from '../../core/appModel'
import {HEAD, streamSigner} from '../../core/request'
import type {AgentStreamEvent} from '../../core/serverTypes'
import {track} from '../../core/track'
import type {AnswerEvent, AnswerSource} from './answerSource'

const PATH = 'v1/ai.agent.sseChatV1'
const FIRST_EVENT_TIMEOUT_MS = 30_000
const NEXT_EVENT_TIMEOUT_MS = 90_000
const MAX_ATTEMPTS = 5

/** Streams an answer. Reports the agent's thinking line by line, then the answer itself. */
export const streamAnswer: AnswerSource = (request, onEvent) => {
  const {chatId} = request
  let hasEvents = false
  let isOver = false
  let closeStream = () => {}
  let timer: ReturnType<typeof setTimeout> | undefined

  function stop() {
    isOver = true
    clearTimeout(timer)
    closeStream()
  }
  function finish(event: AnswerEvent) {
    stop()
    onEvent(event)
  }

  function restartTimeout() {
    clearTimeout(timer)
    timer = setTimeout(handleTimeout, hasEvents ? NEXT_EVENT_TIMEOUT_MS : FIRST_EVENT_TIMEOUT_MS)
  }
  function handleTimeout() {
    track({operateType: 'sseTimeout', chatId})
    finish({type: 'failed'})
  }

  function sendRequest(attempt: number) {
    const startedAt = Date.now()
    track({operateType: 'sseRequest', chatId})
    restartTimeout()
    closeStream = openSignedStream(
      {signer: streamSigner, path: PATH, fields: request},
      {
        data: handleData,
        end: () => handleFailure('stream ended early'),
        fail: handleFailure,
        // iOS itself times out a request after a minute without data.
        timeout: handleTimeout,
      },
    )

    function handleData(text: string) {
      if (!hasEvents) track({operateType: 'sseReponseTime', sseReponseTime: Date.now() - startedAt, chatId})
      hasEvents = true
      restartTimeout()
      const event = parseEvent(text)
      if (!event) {
        track({operateType: 'sseParseError', sseParseErrorMsg: text, chatId})
        finish({type: 'failed'})
      } else if (event.streamEnd) {
        track({operateType: 'sseEndTime', sseEndTime: Date.now() - startedAt, chatId})
        finish({type: 'answered', result: event})
      } else {
        onEvent({type: 'thinking', line: parseString(event.thinking)})
      }
    }

    /** Sends the request again if the server rejected its date, and ends the turn after any other failure. */
    async function handleFailure(message: string) {
      track({operateType: 'sseReponseError', sseReponseErrorMsg: message || '{}', chatId})
      const serverError = toRecord(message)
      const isDateRejected = getErrorCode(serverError) === WRONG_DATE
      if (!isDateRejected || attempt === MAX_ATTEMPTS) return finish({type: 'failed', dropThinking: true})

      // Restart the timeout, as the request for the server's time may not get a response either.
      restartTimeout()
      const isClockCorrected = await syncServerTime()
      if (isOver) return
      if (isClockCorrected) sendRequest(attempt + 1)
      else finish({type: 'failed', dropThinking: true})
    }
  }

  sendRequest(1)
  return stop
}

/** Fetches the server's time and corrects the clock offset. Resolves to false if that fails. */
async function syncServerTime(): Promise<boolean> {
  try {
    const {headers} = await HEAD(`${toOrigin(readApp().host ?? '')}/pcs/${PATH}`)
    const date = headers['x-pcs-date']
    if (!isValidDate(date)) return false
    updateServerDate(date)
    return true
  } catch (failure) {
    reportError(failure)
    return false
  }
}

function parseEvent(text: string): AgentStreamEvent | undefined {
  try {
    return (JSON.parse(text) as {data?: AgentStreamEvent}).data
  } catch {
    return undefined
  }
}
