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
/** Timeouts for the first event of the stream and for each one after it. */
const TIMEOUTS_MS = {first: 30_000, next: 90_000}
const ATTEMPTS = 5

/** Streams an answer. Reports the agent's thinking line by line, then the answer itself. */
export const streamAnswer: AnswerSource = (request, onEvent) => {
  const {chatId} = request
  let isOver = false
  let close = () => {}
  let timer: ReturnType<typeof setTimeout> | undefined

  function end() {
    isOver = true
    clearTimeout(timer)
    close()
  }
  function finish(event: AnswerEvent) {
    end()
    onEvent(event)
  }

  function restartTimeout(phase: keyof typeof TIMEOUTS_MS) {
    clearTimeout(timer)
    timer = setTimeout(() => giveUp(phase === 'next'), TIMEOUTS_MS[phase])
  }
  function giveUp(hasBegun: boolean) {
    track({operateType: 'sseTimeout', chatId})
    // If the stream has begun, keep the thinking lines on screen.
    finish({type: 'failed', keep: hasBegun})
  }

  function sendRequest(attempt: number) {
    const since = Date.now()
    let isFirst = true
    track({operateType: 'sseRequest', chatId})
    restartTimeout('first')

    close = openSignedStream(
      {signer: streamSigner, path: PATH, fields: request},
      {
        data(text) {
          restartTimeout('next')
          if (isFirst) track({operateType: 'sseReponseTime', sseReponseTime: Date.now() - since, chatId})
          isFirst = false
          const event = parseEvent(text)
          if (!event) {
            track({operateType: 'sseParseError', sseParseErrorMsg: text, chatId})
            return finish({type: 'failed', keep: true})
          }
          if (!event.streamEnd) return onEvent({type: 'thinking', line: parseString(event.thinking)})
          track({operateType: 'sseEndTime', sseEndTime: Date.now() - since, chatId})
          finish({type: 'answered', result: event})
        },
        end: () => handleFailure('{}'),
        fail: body => handleFailure(body || '{}'),
        // iOS itself times out a request after a minute without data.
        timeout: () => giveUp(!isFirst),
      },
    )

    async function handleFailure(body: string) {
      // Restart the timeout, as the request for the server's time may not get a response either.
      restartTimeout('first')
      track({operateType: 'sseReponseError', sseReponseErrorMsg: body, chatId})
      const isDateRejected = getErrorCode(toRecord(body)) === WRONG_DATE
      const canRepeat = isDateRejected && attempt < ATTEMPTS && (await syncServerTime())
      if (isOver) return
      if (canRepeat) sendRequest(attempt + 1)
      else finish({type: 'failed', keep: false})
    }
  }

  sendRequest(1)
  return end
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
