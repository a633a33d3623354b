import {reportError} from '@app/runtime/errors/reportError'
import {SpeechToText} from '../../core/services/chatServices'
import {track} from '../../core/track'

const TIMEOUT_MS = 60_000

/**
 * Resolves to the text of an uploaded recording, if there is any speech in it. Rejects if the request fails, times out
 * or is canceled through `signal`. Only a failed request is reported as an error.
 */
export async function recognizeSpeech(url: string, format: string, signal: AbortSignal): Promise<string | undefined> {
  const deadline = Date.now() + TIMEOUT_MS
  const response = await SpeechToText(url, format).catch(failure => {
    reportError(failure)
    if (!signal.aborted) track({operateType: 'voiceFail'})
    throw failure
  })
  // The phone was asleep in the meantime. The user no longer expects the question to be sent.
  if (Date.now() > deadline) throw new Error('The speech recognition timed out')
  if (signal.aborted) throw new Error('The speech recognition was canceled')
  return response?.content
}
