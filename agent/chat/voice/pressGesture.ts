import type {VoiceRun} from './voiceReducer'

export interface Press {
  since: number
  x: number
  y: number
  /** Whether the press has become a hold, which records. */
  holding: boolean
}
export interface Finger {
  x: number
  y: number
}

/** State of the input bar when it is pressed. */
export interface PressedBar {
  /** Whether the field contains text. */
  text: boolean
  run: VoiceRun
  rtl: boolean
  /** Width of the screen. */
  width: number
}

const LONGEST_TAP = 150
/** Milliseconds after which a press becomes a hold and starts recording. */
export const HOLD = 300

export const canHold = ({text, run}: PressedBar): boolean => !text && run.phase === 'idle'

/**
 * Whether the finger of a hold is over the cancel icon, which is at the start of the line and at the height of the
 * press.
 */
export function isOnCancel(press: Finger, finger: Finger, {rtl, width}: Pick<PressedBar, 'rtl' | 'width'>): boolean {
  const fromEdge = rtl ? width - finger.x : finger.x
  return fromEdge < 120 && Math.abs(finger.y - press.y) <= 100
}

/** Whether releasing the finger at this height sends the recording. Further up, it is discarded. */
export const isOnSend = (y: number, screen: {width: number; height: number}): boolean =>
  y >= screen.height - (screen.width / 375) * 115 - 50

export type PressOutcome = 'sendText' | 'startTap' | 'stopTap' | 'keep' | 'discard' | 'nothing'

/** Returns what releasing the action button does. */
export function pressEnded(press: Press, at: Finger & {time: number}, bar: PressedBar): PressOutcome {
  const {phase} = bar.run
  const isRecording = phase === 'recording'
  if (!isRecording && phase !== 'idle') return 'nothing'
  if (press.holding) {
    // Recording has already stopped by itself at the maximum length.
    if (!isRecording) return 'nothing'
    return isOnCancel(press, at, bar) ? 'discard' : 'keep'
  }
  if (at.time - press.since > LONGEST_TAP) return 'nothing'
  if (bar.text) return 'sendText'
  return isRecording ? 'stopTap' : 'startTap'
}
