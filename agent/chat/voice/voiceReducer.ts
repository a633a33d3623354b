/** tap and hold record a file; stream is heard while the user speaks. */
export type Way = 'tap' | 'hold' | 'stream'

export interface Recording {
  phase: 'recording'
  way: Way
  seconds: number
  /** The finger is where letting go sends. */
  keep: boolean
  /** Heard so far. */
  text: string
  /** It was told to stop. */
  ending: boolean
}

/** A spoken question, from the first word to its text. */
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
  /** The host tells of an upload, which may be another plug-in's. */
  | {type: 'notice'; status: number; url?: string}
  /** The upload or the recognition did not work, or took too long. */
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

/** What the host says of an upload: 1 or less, it goes on. */
export const Upload = {Running: 1, Done: 3, NoSpeech: 7} as const

function afterNotice(run: VoiceRun, {status, url}: {status: number; url?: string}): VoiceRun {
  if (status <= Upload.Running) return run
  if (status === Upload.NoSpeech) return idle
  return status === Upload.Done && url ? {phase: 'recognising', url} : {phase: 'error', retry: 'upload'}
}
