import {NativeModules} from 'react-native'

interface NativeRecorder {
  /** Both are set before each recording. */
  onProgress?: (progress: {currentTime: number}) => void
  onFinished?: () => void
  prepareRecordingAtPath(path: string, parameters: object): Promise<unknown>
  startRecording(): Promise<unknown>
  stopRecording(): Promise<unknown>
}

export interface RecorderEvents {
  /** Whole seconds that were recorded, told several times each. */
  onSeconds(seconds: number): void
  /** The file is complete. */
  onFinished(): void
}

const native = (): NativeRecorder => NativeModules.MVAudioRecorder

/** The phone's microphone writes to a file. */
export const recorder = {
  async start(path: string, parameters: object, {onSeconds, onFinished}: RecorderEvents): Promise<void> {
    const recording = native()
    recording.onProgress = ({currentTime}) => onSeconds(Math.floor(currentTime))
    recording.onFinished = onFinished
    await recording.prepareRecordingAtPath(path, parameters)
    await recording.startRecording()
  },
  async stop(): Promise<void> {
    await native().stopRecording()
  },
}

/** A file that the phone may clear away. */
export const cacheFile = (name: string): string => `${NativeModules.MVAudioUtils?.CachesDirectoryPath}/${name}`
