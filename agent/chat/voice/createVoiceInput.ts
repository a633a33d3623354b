import {Toast} from '@app/kits/agent/Toast'
import {parseHostPayload} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {delay} from '@app/runtime/utils/timing'
import {cancelUploadFile} from '../../core/bridge'
import {countSeconds} from '../../core/phone/countSeconds'
import {getCacheFilePath, recordToFile} from '../../core/phone/recordToFile'
import {speechRecognition} from '../../core/phone/speechRecognition'
import {textToSpeech} from '../../core/phone/textToSpeech'
import {track} from '../../core/track'
import {waitForAbort} from '../../core/waitForAbort'
import {getRecordingFormat} from './getRecordingFormat'
import {recognizeSpeech} from './recognizeSpeech'
import {requestMicrophonePermission} from './requestMicrophonePermission'
import {uploadRecording} from './uploadRecording'
import {MAX_RECORDING_SECONDS, type RecordingMode, type VoiceState} from './voiceState'

export interface VoiceInput {
  getState(): VoiceState
  subscribe(listener: () => void): () => void
  open(): void
  /** Starts a recording that runs until it is stopped. */
  tap(): Promise<void>
  /**
   * Starts a recording that runs while the finger is down. If it was lifted before the start, the recording runs until
   * it is stopped, as after a tap.
   */
  hold(isDown: () => boolean): Promise<void>
  /**
   * Recognizes speech live while the finger is down, or records it if that isn't possible. Only for the mainland
   * edition.
   */
  listen(isDown: () => boolean): Promise<void>
  /** Sets whether releasing the finger sends the recording or discards it. */
  setWillSend(willSend: boolean): void
  /** Stops the recording and sends it as a question. */
  stopAndSend(): void
  /** Stops the recording without sending it, unless it is already stopping to be sent. */
  discard(): void
  retry(): void
  /** Cancels the current recording, upload or recognition, even if the recording is already stopping to be sent. */
  cancel(): void
  /** Sets the network status. While offline, the mainland edition records speech instead of recognizing it live. */
  setOnline(isOnline: boolean): void
  /** Handles a result of the live speech recognition. */
  handleSpeechResult(payload: unknown): void
  close(): void
}

/** Milliseconds to wait after the finger is lifted, because the last words are recognized with a delay. */
const LAST_WORDS_MS = 600

/** Codes of events of the live speech recognition that contain the text recognized so far. */
const TEXT_CODES = [8, 9]

const idle: VoiceState = {phase: 'idle'}

/** Creates the chat's voice input, which turns speech into questions, one at a time. */
export function createVoiceInput(ask: (question: string) => void): VoiceInput {
  const {format, parameters} = getRecordingFormat()
  const file = getCacheFilePath(`agentchat.${format}`)
  const listeners = new Set<() => void>()
  let state = idle
  /** Whether to recognize speech live. After a failure, it is recorded until the network status changes. */
  let canRecognizeLive = false
  let isEngineStarting = false
  let isClosed = false
  /** Ends the current recording. */
  let stopController = new AbortController()
  /** Abandons the current upload or recognition. */
  let cancelController = new AbortController()

  function setState(next: VoiceState) {
    state = next
    for (const listener of listeners) listener()
  }

  const canRecord = () => state.phase === 'idle' && !isClosed

  /** Shows that the user is recording. Returns the signal to stop. */
  function startRecording(mode: RecordingMode): AbortSignal {
    stopController = new AbortController()
    setState({phase: 'recording', mode, seconds: 0, willSend: true, text: '', isStopping: false})
    return stopController.signal
  }

  function handleSeconds(seconds: number) {
    // The recorder may report the seconds in addition to the clock, so skip those already counted.
    if (state.phase !== 'recording' || seconds <= state.seconds) return
    setState({...state, seconds})
    if (seconds >= MAX_RECORDING_SECONDS) stop(state.willSend)
  }

  function stop(willSend: boolean) {
    if (state.phase !== 'recording' || state.isStopping) return
    setState({...state, willSend, isStopping: true})
    stopController.abort()
  }

  function setWillSend(willSend: boolean) {
    if (state.phase !== 'recording' || state.willSend === willSend) return
    // A discarded recording stays discarded, even if the finger moves back before the recorder has stopped.
    if (!state.isStopping || !willSend) setState({...state, willSend})
  }

  /** Records a question to a file and sends it, unless the user discards it. */
  async function record(mode: 'tap' | 'hold') {
    if (!canRecord()) return
    const stopSignal = startRecording(mode)
    try {
      await recordToFile({path: file, parameters, stopSignal, onSeconds: handleSeconds})
    } catch (failure) {
      reportError(failure)
      if (state.phase !== 'recording') return
      Toast.info(t(state.seconds > 0 ? 'voice_save_failed' : 'speaking_time_too_short'))
      return setState(idle)
    }
    // The chat was closed in the meantime.
    if (state.phase !== 'recording') return
    if (state.willSend) await convert()
    else setState(idle)
  }

  /** Uploads the recording, unless it has a URL already, and sends the text recognized in it as a question. */
  async function convert(uploadedUrl?: string) {
    cancelController = new AbortController()
    const {signal} = cancelController
    let url = uploadedUrl
    let text: string | undefined
    try {
      if (!url) {
        setState({phase: 'uploading'})
        url = await uploadRecording(file, signal)
      }
      if (url) {
        setState({phase: 'recognizing'})
        text = await recognizeSpeech(url, format, signal)
      }
    } catch {
      // Both steps have already reported failed calls.
      if (!signal.aborted) setState({phase: 'error', uploadedUrl: url})
      return
    }
    setState(idle)
    if (text) ask(text)
    else Toast.info(t('agent_speech_to_text_error'))
  }

  const stopSpeech = () => void speechRecognition.stopSpeech().catch(reportError)

  /** Recognizes a question while the user is speaking, and sends it unless the user discards it. */
  async function recognizeLive(isDown: () => boolean) {
    isEngineStarting = true
    try {
      await speechRecognition.startSpeech()
    } catch (failure) {
      reportError(failure)
      stopSpeech()
      if (isDown()) {
        canRecognizeLive = false
        void record('hold')
      }
      return
    } finally {
      isEngineStarting = false
    }
    if (!isDown() || isClosed) return stopSpeech()

    const stopSignal = startRecording('stream')
    const stopCounting = countSeconds(handleSeconds)
    await waitForAbort(stopSignal)
    stopCounting()
    if (state.phase === 'recording' && state.willSend) await delay(LAST_WORDS_MS)
    // The chat was closed in the meantime, which has also ended the recognition.
    if (state.phase !== 'recording') return
    stopSpeech()
    const {willSend, text} = state
    setState(idle)
    // If no speech was recognized, the conversation rejects the empty text with a toast.
    if (willSend) ask(text)
  }

  return {
    getState: () => state,
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    open() {
      if (isMainland()) speechRecognition.initial('ch').catch(reportError)
    },
    async tap() {
      if (await requestMicrophonePermission()) void record('tap')
    },
    async hold(isDown) {
      if (await requestMicrophonePermission()) void record(isDown() ? 'hold' : 'tap')
    },
    async listen(isDown) {
      if (!(await requestMicrophonePermission())) return
      if (!isDown() || state.phase !== 'idle') return
      textToSpeech.stopTTS()
      // The pending start of an earlier press also records this one, as it finds the finger down.
      if (isEngineStarting) return
      if (canRecognizeLive) void recognizeLive(isDown)
      else void record('hold')
    },
    setWillSend,
    stopAndSend: () => stop(true),
    discard: () => stop(false),
    retry() {
      if (state.phase === 'error') void convert(state.uploadedUrl)
    },
    cancel() {
      if (state.phase === 'recording') {
        setWillSend(false)
        return stop(false)
      }
      if (state.phase === 'uploading') cancelUploadFile(file).catch(reportError)
      cancelController.abort()
      setState(idle)
    },
    setOnline(isOnline) {
      canRecognizeLive = isOnline
    },
    handleSpeechResult(payload) {
      const {code, result, retCode} = parseHostPayload(payload)
      const hasText = TEXT_CODES.includes(Number(code))
      if (hasText && state.phase === 'recording') setState({...state, text: String(result ?? '')})
      if (Number(retCode) > 0) track({operateType: 'streamSpeechFail', retCode})
    },
    close() {
      isClosed = true
      stop(false)
      cancelController.abort()
      state = idle
      cancelUploadFile(file).catch(reportError)
      if (isMainland()) speechRecognition.releaseSpeech().catch(reportError)
    },
  }
}
