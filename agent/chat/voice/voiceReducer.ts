/** `tap` and `hold` record a file, `stream` recognizes speech while the user is speaking. */
export type Way = 'tap' | 'hold' | 'stream'

export interface Recording {
  phase: 'recording'
  way: Way
  seconds: number
  /** Whether the recording will be sent when it ends, rather than discarded. */
  keep: boolean
  /** Text recognized so far. */
  text: string
  /** Whether the recording was told to stop. */
  ending: boolean
}

/** State of a spoken question, from recording it to having its text. */
export type VoiceRun =
  | {phase: 'idle'}
  | Recording
  | {phase: 'uploading'}
  | {phase: 'recognising'; url: string}
  | {phase: 'error'; retry: 'upload'}
  | {phase: 'error'; retry: 'recognise'; url: string}

export type VoiceEvent =
  | {type: 'started'; way: Way}
  | {type: 'changed'; fields: Partial<Omit<Recording, 'phase' | 'way'>>}
  | {type: 'stopped'}
  /** The host reported the status of an upload, which may be another plug-in's. */
  | {type: 'notice'; status: number; url?: string}
  /** The upload or the recognition failed or timed out. */
  | {type: 'refused'}
  | {type: 'retried'}
  | {type: 'reset'}

export const idle: VoiceRun = {phase: 'idle'}
/** Seconds after which a recording ends by itself. */
export const RECORD_LIMIT = 60

export function voiceReducer(run: VoiceRun, event: VoiceEvent): VoiceRun {
  switch (event.type) {
    case 'started':
      if (run.phase !== 'idle') return run
      return {phase: 'recording', way: event.way, seconds: 0, keep: true, text: '', ending: false}
    case 'changed':
      return run.phase === 'recording' ? {...run, ...event.fields} : run
    case 'stopped':
      if (run.phase !== 'recording') return run
      return run.keep && run.way !== 'stream' ? {phase: 'uploading'} : idle
    case 'notice':
      return run.phase === 'uploading' ? afterNotice(run, event) : run
    case 'refused':
      if (run.phase === 'uploading') return {phase: 'error', retry: 'upload'}
      return run.phase === 'recognising' ? {...run, phase: 'error', retry: 'recognise'} : run
    case 'retried':
      if (run.phase !== 'error') return run
      return run.retry === 'upload' ? {phase: 'uploading'} : {phase: 'recognising', url: run.url}
    case 'reset':
      return idle
  }
}

/** Upload statuses reported by the host. Up to `Running`, the upload is still in progress. */
export const Upload = {Running: 1, Done: 3, NoSpeech: 7} as const

function afterNotice(run: VoiceRun, {status, url}: {status: number; url?: string}): VoiceRun {
  if (status <= Upload.Running) return run
  if (status === Upload.NoSpeech) return idle
  return status === Upload.Done && url ? {phase: 'recognising', url} : {phase: 'error', retry: 'upload'}
}
