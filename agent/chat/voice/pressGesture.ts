import type {VoiceState} from './voiceState'

export interface Press {
  since: number
  x: number
  y: number
  /** Whether the press has lasted long enough to start a recording. */
  holding: boolean
}
export interface TouchPoint {
  x: number
  y: number
}

/** State of the input bar when it is pressed. */
export interface InputBarState {
  /** Whether the field contains text. */
  text: boolean
  voiceState: VoiceState
  rtl: boolean
  /** Width of the screen. */
  width: number
}

const MAX_TAP_MS = 150
/** Milliseconds after which a press becomes a hold and starts recording. */
export const HOLD_MS = 300

export const canHold = ({text, voiceState}: InputBarState): boolean => !text && voiceState.phase === 'idle'

/** Whether a held finger has moved to the cancel icon at the start of the input bar. */
export function isOverCancelArea(
  press: TouchPoint,
  finger: TouchPoint,
  {rtl, width}: Pick<InputBarState, 'rtl' | 'width'>,
): boolean {
  const fromEdge = rtl ? width - finger.x : finger.x
  return fromEdge < 120 && Math.abs(finger.y - press.y) <= 100
}

/** Whether releasing the finger at this height sends the recording. Further up, it is discarded. */
export const isOverSendArea = (y: number, screen: {width: number; height: number}): boolean =>
  y >= screen.height - (screen.width / 375) * 115 - 50

export type PressOutcome = 'sendText' | 'startTap' | 'stopTap' | 'sendRecording' | 'discard' | 'nothing'

/** Returns what releasing the action button does. */
export function getPressOutcome(press: Press, finger: TouchPoint & {time: number}, bar: InputBarState): PressOutcome {
  const {phase} = bar.voiceState
  const isRecording = phase === 'recording'
  if (!isRecording && phase !== 'idle') return 'nothing'
  if (press.holding) {
    // The recording has already ended, for example at its maximum length.
    if (!isRecording) return 'nothing'
    return isOverCancelArea(press, finger, bar) ? 'discard' : 'sendRecording'
  }
  if (finger.time - press.since > MAX_TAP_MS) return 'nothing'
  if (bar.text) return 'sendText'
  return isRecording ? 'stopTap' : 'startTap'
}
