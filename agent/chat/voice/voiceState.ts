/** How a question is spoken. `stream` recognizes speech live, the others record a file first. */
export type RecordingMode = 'tap' | 'hold' | 'stream'

export interface Recording {
  phase: 'recording'
  mode: RecordingMode
  seconds: number
  /** Whether the recording will be sent when it ends, rather than discarded. */
  willSend: boolean
  /** Text recognized so far. */
  text: string
  /** Whether the recording was stopped. The recorder may need a moment to finish. */
  isStopping: boolean
}

/** State of a spoken question, from recording to recognition. */
export type VoiceState =
  | {phase: 'idle'}
  | Recording
  | {phase: 'uploading'}
  | {phase: 'recognizing'}
  /** `uploadedUrl` is set if only the recognition has failed. */
  | {phase: 'error'; uploadedUrl: string | undefined}

/** Seconds after which a recording ends by itself. */
export const MAX_RECORDING_SECONDS = 60

/** Whether a recording has less than ten seconds left, which are counted down. */
export const isEndingSoon = (seconds: number): boolean => MAX_RECORDING_SECONDS - seconds < 10
