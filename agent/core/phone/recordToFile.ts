import {NativeModules} from 'react-native'
import {waitForAbort} from '../waitForAbort'
import {countSeconds} from './countSeconds'

interface NativeRecorder {
  /** Both callbacks are only called by recorders written in JavaScript, such as the simulated phone's. */
  onProgress?: (progress: {currentTime: number}) => void
  onFinished?: () => void
  prepareRecordingAtPath(path: string, parameters: object): unknown
  startRecording(): Promise<unknown>
  stopRecording(): Promise<unknown>
}

export interface RecordingOptions {
  path: string
  parameters: object
  /** Ends the recording when it is aborted. If it is aborted earlier, the recording ends as soon as it has started. */
  stopSignal: AbortSignal
  /** Called with the recorded time in whole seconds. The same time may be reported more than once. */
  onSeconds(seconds: number): void
}

/** Records from the phone's microphone. Resolves when the file is complete. */
export async function recordToFile({path, parameters, stopSignal, onSeconds}: RecordingOptions): Promise<void> {
  const recorder: NativeRecorder = NativeModules.MVAudioRecorder
  recorder.onProgress = ({currentTime}) => onSeconds(Math.floor(currentTime))
  const automaticEnd = new Promise<void>(resolve => {
    recorder.onFinished = resolve
  })
  await recorder.prepareRecordingAtPath(path, parameters)
  await recorder.startRecording()

  const stopCounting = countSeconds(onSeconds)
  const manualEnd = waitForAbort(stopSignal).then(() => recorder.stopRecording())
  try {
    await Promise.race([automaticEnd, manualEnd])
  } finally {
    stopCounting()
  }
}

/** Returns the path of a file in the cache folder, which the system may clear. */
export function getCacheFilePath(name: string): string {
  const {MVAudioUtils} = NativeModules
  // Turbo modules provide their constants only through `getConstants`.
  const folder = MVAudioUtils?.CachesDirectoryPath ?? MVAudioUtils?.getConstants?.().CachesDirectoryPath
  return `${folder}/${name}`
}
