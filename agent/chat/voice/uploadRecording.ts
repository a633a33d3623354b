import {onHostEvent, parseHostPayload, type Subscription} from '@app/runtime/bridge/hostEvents'
import {reportError} from '@app/runtime/errors/reportError'
import {uploadFile} from '../../core/bridge'

/** Maximum time until the host's next event about the upload. */
const TIMEOUT_MS = 60_000

/** Upload statuses reported by the host. Up to `Running`, the upload is still in progress. */
const UploadStatus = {Running: 1, Done: 3, NoSpeech: 7} as const

/**
 * Uploads a recording. Resolves to its URL, or to undefined if the host found no speech in it. Rejects if the upload
 * fails, times out or is canceled through `signal`. Only a failed host call is reported as an error.
 */
export async function uploadRecording(file: string, signal: AbortSignal): Promise<string | undefined> {
  let subscription: Subscription | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  let deadline = 0
  try {
    return await new Promise((resolve, reject) => {
      const failOnTimeout = () => reject(new Error('The upload timed out'))
      function restartTimeout() {
        clearTimeout(timer)
        timer = setTimeout(failOnTimeout, TIMEOUT_MS)
        deadline = Date.now() + TIMEOUT_MS
      }

      // The host doesn't say whose upload an event is about, so listen only during the upload.
      subscription = onHostEvent('FRONT_UPLOAD_FILE_STATUS_NOTICE', payload => {
        // The timeout passed while the phone was asleep. The user no longer expects the question to be sent.
        if (Date.now() > deadline) return failOnTimeout()
        restartTimeout()
        const {status, downloadPath} = parseHostPayload(payload)
        const statusCode = Number(status)
        if (statusCode <= UploadStatus.Running) return
        if (statusCode === UploadStatus.NoSpeech) resolve(undefined)
        else if (statusCode === UploadStatus.Done && downloadPath) resolve(String(downloadPath))
        else reject(new Error('The host could not upload the recording'))
      })
      restartTimeout()
      signal.addEventListener('abort', () => reject(new Error('The upload was canceled')), {once: true})
      uploadFile(file, 'feedBackMaterial').catch(failure => {
        reportError(failure)
        reject(failure)
      })
    })
  } finally {
    clearTimeout(timer)
    subscription?.remove()
  }
}
