import type {VoiceState} from './voiceState'

export interface TouchPoint {
  x: number
  y: number
}
export interface Press extends TouchPoint {
  /** Timestamp of the touch in milliseconds. */
  since: number
  /** Whether the press has lasted long enough to start a recording. */
  holding: boolean
}

/** State of the input bar when it is pressed. */
export interface InputBarState {
  hasText: boolean
  voiceState: VoiceState
  rtl: boolean
  /** Width of the screen. */
  width: number
}

/** What releasing the action button does. */
export type PressOutcome = 'sendText' | 'startTap' | 'stopTap' | 'sendRecording' | 'discard' | 'nothing'

/** Maximum duration of a tap. A longer press does nothing, unless it becomes a hold. */
const MAX_TAP_MS = 150
/** Milliseconds after which a press becomes a hold and starts recording. */
export const HOLD_MS = 300

export const canHold = ({hasText, voiceState}: InputBarState): boolean => !hasText && voiceState.phase === 'idle'

export function getPressOutcome(press: Press, finger: TouchPoint & {time: number}, bar: InputBarState): PressOutcome {
  if (press.holding) {
    // The recording may have ended already, for example at its maximum length.
    if (bar.voiceState.phase !== 'recording') return 'nothing'
    return isOverCancelArea(press, finger, bar) ? 'discard' : 'sendRecording'
  }
  const isTap = finger.time - press.since <= MAX_TAP_MS
  return isTap ? getTapOutcome(bar) : 'nothing'
}

export function getTapOutcome({hasText, voiceState: {phase}}: InputBarState): PressOutcome {
  const isConverting = phase !== 'idle' && phase !== 'recording'
  if (isConverting) return 'nothing'
  if (hasText) return 'sendText'
  return phase === 'recording' ? 'stopTap' : 'startTap'
}

/** Size of the area around the cancel icon, which is at the start of the input bar. */
const CANCEL_AREA = {width: 120, distanceAboveOrBelow: 100}

/** Whether a held finger has moved to the cancel icon. */
export function isOverCancelArea(
  press: TouchPoint,
  finger: TouchPoint,
  {rtl, width}: Pick<InputBarState, 'rtl' | 'width'>,
): boolean {
  const distanceFromStart = rtl ? width - finger.x : finger.x
  const distanceFromPress = Math.abs(finger.y - press.y)
  return distanceFromStart < CANCEL_AREA.width && distanceFromPress <= CANCEL_AREA.distanceAboveOrBelow
}

/** Height of the area at the bottom of the screen that sends the recording. One part grows with the screen's width. */
const SEND_AREA = {heightAtWidth375: 115, fixedHeight: 50}

/** Whether `HoldToTalk` sends the recording if the finger is released at this height. Further up, it is discarded. */
export function isOverSendArea(y: number, screen: {width: number; height: number}): boolean {
  const growingHeight = (screen.width / 375) * SEND_AREA.heightAtWidth375
  return y >= screen.height - growingHeight - SEND_AREA.fixedHeight
}
