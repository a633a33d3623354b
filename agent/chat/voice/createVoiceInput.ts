import {Toast} from '@app/kits/agent/Toast'
import {parseHostPayload} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {cancelUploadFile, getCameraPicPermission, uploadFile} from '../../core/bridge'
import {getCacheFilePath, recorder} from '../../core/phone/recorder'
import {speechRecognition} from '../../core/phone/speechRecognition'
import {textToSpeech} from '../../core/phone/textToSpeech'
import {SpeechToText} from '../../core/services/chatServices'
import {track} from '../../core/track'
import {getRecordingFormat} from './getRecordingFormat'
import {
  initialVoiceState,
  MAX_RECORDING_SECONDS,
  Upload,
  type VoiceAction,
  type VoiceState,
  voiceReducer,
} from './voiceReducer'

export interface VoiceInput {
  getState(): VoiceState
  subscribe(listener: () => void): () => void
  open(): void
  /** Starts a recording that runs until it is stopped. */
  tap(): Promise<void>
  /** Starts a recording that runs while the finger is down. If it was lifted before the start, `stop` ends it. */
  hold(isDown: () => boolean): Promise<void>
  /**
   * Recognizes speech live while the finger is down, or records it if that isn't possible. Only for the mainland
   * edition.
   */
  listen(isDown: () => boolean): Promise<void>
  /** Sets whether releasing the finger sends the recording or discards it. */
  setWillSend(willSend: boolean): void
  /** Stops the recording and, if `willSend` is true, sends it as a question. */
  stop(willSend: boolean): void
  retry(): void
  /** Cancels the current recording, upload or recognition. */
  cancel(): void
  /** Sets the network status. While offline, the mainland edition records speech instead of recognizing it live. */
  setOnline(isOnline: boolean): void
  /** Handles the host's event about the status of an upload. */
  handleUploadStatus(payload: unknown): void
  /** Handles a result of the live speech recognition. */
  handleSpeechResult(payload: unknown): void
  close(): void
}

/** Maximum time until the host's next upload event, or until the text is recognized. */
const TIMEOUT_MS = 60_000
/** Milliseconds to wait after the finger is lifted, because the last words are recognized with a delay. */
const LAST_WORDS_MS = 600

/** Creates the chat's voice input, which turns speech into questions, one at a time. */
export function createVoiceInput(ask: (question: string) => void): VoiceInput {
  const {format, parameters} = getRecordingFormat()
  const file = getCacheFilePath(`agentchat.${format}`)
  const listeners = new Set<() => void>()
  let state: VoiceState = initialVoiceState
  /** State of the phone's own speech recognition, which takes a moment to start. */
  let engine: 'off' | 'ready' | 'starting' = 'off'
  let isClosed = false
  let timer: ReturnType<typeof setTimeout> | undefined
  let deadline = 0

  function dispatch(event: VoiceAction) {
    const next = voiceReducer(state, event)
    if (next === state) return
    state = next
    for (const listener of listeners) listener()
  }

  /** Calls a function after a delay, in place of any call that is still pending. */
  function startTimer(ms: number, act: () => void) {
    clearTimeout(timer)
    timer = setTimeout(act, ms)
    deadline = Date.now() + ms
  }

  function record(mode: 'tap' | 'hold') {
    if (state.phase !== 'idle' || isClosed) return
    engine = 'off'
    dispatch({type: 'started', mode})
    recorder
      .start(file, parameters, {onSeconds, onFinished: () => proceed({type: 'stopped'})})
      .then(() => state.phase === 'recording' && count(1), recorderFailed)
  }

  function onSeconds(seconds: number) {
    // The recorder may report the seconds in addition to the timer, so skip those already counted.
    if (state.phase !== 'recording' || seconds <= state.seconds) return
    dispatch({type: 'changed', fields: {seconds}})
    if (seconds >= MAX_RECORDING_SECONDS) voice.stop(state.willSend)
  }

  function recorderFailed(failure: unknown) {
    reportError(failure)
    if (state.phase !== 'recording') return
    Toast.info(t(state.seconds > 0 ? 'voice_save_failed' : 'speaking_time_too_short'))
    proceed({type: 'reset'})
  }

  async function recognizeLive(isDown: () => boolean) {
    engine = 'starting'
    try {
      await speechRecognition.startSpeech()
      engine = 'ready'
      if (isDown() && !isClosed) dispatch({type: 'started', mode: 'stream'})
      if (state.phase === 'recording') count(1)
      else stopSpeech()
    } catch (failure) {
      reportError(failure)
      engine = 'ready'
      stopSpeech()
      if (isDown()) record('hold')
    }
  }

  const stopSpeech = () => void speechRecognition.stopSpeech().catch(reportError)

  const count = (seconds: number) =>
    startTimer(1000, () => {
      count(seconds + 1)
      onSeconds(seconds)
    })

  function finishStream() {
    stopSpeech()
    if (state.phase !== 'recording') return
    const {willSend, text} = state
    dispatch({type: 'stopped'})
    if (willSend) ask(text)
  }

  /** Applies an event and starts the step that follows: uploading the recording, or recognizing the uploaded file. */
  function proceed(event: VoiceAction) {
    const before = state
    dispatch(event)
    if (state === before) return
    clearTimeout(timer)
    if (state.phase === 'uploading') upload()
    if (state.phase === 'recognizing') recognize(state.url)
  }

  const fail = () => dispatch({type: 'refused'})

  function upload() {
    startTimer(TIMEOUT_MS, fail)
    uploadFile(file, 'feedBackMaterial').catch(failure => {
      reportError(failure)
      if (state.phase === 'uploading') fail()
    })
  }

  async function recognize(url: string) {
    const startState = state
    deadline = Date.now() + TIMEOUT_MS
    try {
      const content = (await SpeechToText(url, format))?.content
      if (state !== startState) return
      if (Date.now() > deadline) return fail()
      dispatch({type: 'reset'})
      if (content) ask(content)
      else Toast.info(t('agent_speech_to_text_error'))
    } catch (failure) {
      reportError(failure)
      if (state !== startState) return
      track({operateType: 'voiceFail'})
      fail()
    }
  }

  const voice: VoiceInput = {
    getState: () => state,
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    open() {
      if (isMainland()) speechRecognition.initial('ch').catch(reportError)
    },
    async tap() {
      if (await requestMicrophonePermission()) record('tap')
    },
    async hold(isDown) {
      if (await requestMicrophonePermission()) record(isDown() ? 'hold' : 'tap')
    },
    async listen(isDown) {
      if (!(await requestMicrophonePermission())) return
      if (!isDown() || state.phase !== 'idle') return
      textToSpeech.stopTTS()
      // While the engine is still starting, ignore another press.
      if (engine === 'ready') await recognizeLive(isDown)
      else if (engine === 'off') record('hold')
    },
    setWillSend(willSend) {
      if (state.phase !== 'recording' || state.willSend === willSend) return
      // A discarded recording stays discarded, even if the finger moves back before the recorder has stopped.
      if (!state.isStopping || !willSend) dispatch({type: 'changed', fields: {willSend}})
    },
    stop(willSend) {
      if (state.phase !== 'recording' || state.isStopping) return
      dispatch({type: 'changed', fields: {willSend, isStopping: true}})
      if (state.mode === 'stream') startTimer(willSend ? LAST_WORDS_MS : 0, finishStream)
      else recorder.stop().catch(recorderFailed)
    },
    retry: () => proceed({type: 'retried'}),
    cancel() {
      if (state.phase === 'recording') return voice.stop(false)
      if (state.phase === 'uploading') cancelUploadFile(file).catch(reportError)
      dispatch({type: 'reset'})
    },
    setOnline(isOnline) {
      engine = isOnline ? 'ready' : 'off'
    },
    handleUploadStatus(payload) {
      // Ignore uploads of other plug-ins, which the host reports too.
      if (state.phase !== 'uploading') return
      // The timeout passed while the phone was asleep. Fail, rather than send a question that the user no longer
      // expects.
      if (Date.now() > deadline) return fail()
      startTimer(TIMEOUT_MS, fail)
      const {status, downloadPath} = parseHostPayload(payload)
      if (Number(status) === Upload.NoSpeech) Toast.info(t('agent_speech_to_text_error'))
      proceed({type: 'notice', status: Number(status), url: downloadPath ? String(downloadPath) : undefined})
    },
    handleSpeechResult(payload) {
      const {code, result, retCode} = parseHostPayload(payload)
      if ([8, 9].includes(Number(code))) dispatch({type: 'changed', fields: {text: String(result ?? '')}})
      if (Number(retCode) > 0) track({operateType: 'streamSpeechFail', retCode})
    },
    close() {
      isClosed = true
      voice.stop(false)
      clearTimeout(timer)
      state = initialVoiceState
      cancelUploadFile(file).catch(reportError)
      if (isMainland()) speechRecognition.releaseSpeech().catch(reportError)
    },
  }
  return voice
}

async function requestMicrophonePermission(): Promise<boolean> {
  try {
    const answer = await getCameraPicPermission('Audio')
    if (!answer?.enable) Toast.info(t('device_manager_device_permission_record'))
    return Boolean(answer?.enable)
  } catch (failure) {
    reportError(failure)
    Toast.info(t('device_manager_device_permission_record'))
    return false
  }
}
