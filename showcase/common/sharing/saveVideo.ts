import {downloadToFile, fileSystem, requestSystemPermissions} from '@app/runtime/phone/fileSystem'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {CameraRoll} from '@react-native-camera-roll/camera-roll'
import {subscribeToNetwork} from '../subscribeToNetwork'

export type OnDownloadProgress = (received: number, total: number) => void

/**
 * Downloads a video to the phone's photo library. Resolves with false if the user denies access. `onProgress` is first
 * called before the download starts, with a total of 0 until the size is known.
 */
export async function saveVideo(
  address: string,
  signal: AbortSignal,
  onProgress: OnDownloadProgress,
): Promise<boolean> {
  if (!(await requestSystemPermissions())) return false
  if (signal.aborted) return true
  onProgress(0, 0)
  const path = await load(address, signal, throttleProgress(onProgress))
  await CameraRoll.saveAsset(isAndroid() ? path : `file://${path}`, {type: 'video'}).catch(failure => {
    // If the user only allows adding photos, iOS saves the video but then fails to read it back. Ignore that error. If
    // saving itself fails, the error has another domain.
    if (failure.code !== 'E_UNABLE_TO_SAVE' || failure.domain !== 'RCTErrorDomain') throw failure
  })
  return true
}

async function load(address: string, signal: AbortSignal, onProgress: OnDownloadProgress): Promise<string> {
  const transfer = downloadToFile(address, `${fileSystem.documentFolder()}/video_${Date.now()}.mp4`, {}, onProgress)
  signal.addEventListener('abort', transfer.cancel)
  let stopListening = () => {}
  // Cancels the download when the network is lost, as it would otherwise wait instead of failing.
  const lost = new Promise<never>((_, fail) => {
    stopListening = subscribeToNetwork(({type}) => {
      // Don't rely on `isConnected`: on Android it is false while the connection type is still unknown.
      if (type !== 'none') return
      fail(new Error('The network connection was lost'))
      transfer.cancel()
    })
  })
  try {
    const {status, path} = await Promise.race([transfer.done, lost])
    if (status !== 200) throw new Error(`Download failed with HTTP status ${status}`)
    return path
  } finally {
    stopListening()
  }
}

/** Limits the progress events to one per tenth of the total size, if that is known. */
function throttleProgress(onProgress: OnDownloadProgress): OnDownloadProgress {
  let lastStep = -1
  return (received, total) => {
    const step = total > 0 ? Math.floor((received * 10) / total) : received
    if (step === lastStep) return
    lastStep = step
    onProgress(received, Math.max(0, total))
  }
}
