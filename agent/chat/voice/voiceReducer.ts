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
  | {phase: 'recognizing'; url: string}
  | {phase: 'error'; retry: 'upload'}
  | {phase: 'error'; retry: 'recognize'; url: string}

export type VoiceAction =
  | {type: 'started'; mode: RecordingMode}
  | {type: 'changed'; fields: Partial<Omit<Recording, 'phase' | 'mode'>>}
  | {type: 'stopped'}
  /** The host reported the status of an upload, which may be another plug-in's. */
  | {type: 'notice'; status: number; url?: string}
  /** The upload or the recognition failed or timed out. */
  | {type: 'refused'}
  | {type: 'retried'}
  | {type: 'reset'}

export const initialVoiceState: VoiceState = {phase: 'idle'}
/** Seconds after which a recording ends by itself. */
export const MAX_RECORDING_SECONDS = 60

export function voiceReducer(state: VoiceState, event: VoiceAction): VoiceState {
  switch (event.type) {
    case 'started':
      if (state.phase !== 'idle') return state
      return {phase: 'recording', mode: event.mode, seconds: 0, willSend: true, text: '', isStopping: false}
    case 'changed':
      return state.phase === 'recording' ? {...state, ...event.fields} : state
    case 'stopped':
      if (state.phase !== 'recording') return state
      return state.willSend && state.mode !== 'stream' ? {phase: 'uploading'} : initialVoiceState
    case 'notice':
      return state.phase === 'uploading' ? applyUploadStatus(state, event) : state
    case 'refused':
      if (state.phase === 'uploading') return {phase: 'error', retry: 'upload'}
      return state.phase === 'recognizing' ? {...state, phase: 'error', retry: 'recognize'} : state
    case 'retried':
      if (state.phase !== 'error') return state
      return state.retry === 'upload' ? {phase: 'uploading'} : {phase: 'recognizing', url: state.url}
    case 'reset':
      return initialVoiceState
  }
}

/** Upload statuses reported by the host. Up to `Running`, the upload is still in progress. */
export const Upload = {Running: 1, Done: 3, NoSpeech: 7} as const

function applyUploadStatus(state: VoiceState, {status, url}: {status: number; url?: string}): VoiceState {
  if (status <= Upload.Running) return state
  if (status === Upload.NoSpeech) return initialVoiceState
  return status === Upload.Done && url ? {phase: 'recognizing', url} : {phase: 'error', retry: 'upload'}
}
