import type {VoiceRun} from './voiceReducer'

export interface Press {
  since: number
  x: number
  y: number
  /** It has become a hold, and records. */
  holding: boolean
}
export interface Finger {
  x: number
  y: number
}

/** The input bar as a press finds it. */
export interface PressedBar {
  /** The field holds text. */
  text: boolean
  run: VoiceRun
  rtl: boolean
  /** Of the screen. */
  width: number
}

const LONGEST_TAP = 150
/** Milliseconds after which a press records. */
export const HOLD = 300

export const canHold = ({text, run}: PressedBar): boolean => !text && run.phase === 'idle'

/** Whether the finger of a hold is on the cancel face, at the side where lines begin and at the height of the press. */
export function isOnCancel(press: Finger, finger: Finger, {rtl, width}: Pick<PressedBar, 'rtl' | 'width'>): boolean {
  const fromEdge = rtl ? width - finger.x : finger.x
  return fromEdge < 120 && Math.abs(finger.y - press.y) <= 100
}

/** Whether letting go at this height sends what was held to be said; above it, it discards. */
export const isOnSend = (y: number, screen: {width: number; height: number}): boolean =>
  y >= screen.height - (screen.width / 375) * 115 - 50

export type PressOutcome = 'sendText' | 'startTap' | 'stopTap' | 'keep' | 'discard' | 'nothing'

/** What lifting the finger off the action button means. */
export function pressEnded(press: Press, at: Finger & {time: number}, bar: PressedBar): PressOutcome {
  const {phase} = bar.run
  const isRecording = phase === 'recording'
  if (!isRecording && phase !== 'idle') return 'nothing'
  if (press.holding) {
    // After the longest recording there is nothing left to stop.
    if (!isRecording) return 'nothing'
    return isOnCancel(press, at, bar) ? 'discard' : 'keep'
  }
  if (at.time - press.since > LONGEST_TAP) return 'nothing'
  if (bar.text) return 'sendText'
  return isRecording ? 'stopTap' : 'startTap'
}
