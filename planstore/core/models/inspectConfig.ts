import {merge} from '@app/runtime/store/merge'

type Switch = 'on' | 'off'

export interface InspectTime {
  /** The hour. */
  inspectTime: string
  timeType: 'am' | 'pm' | 'night'
  switchStatus?: Switch
  inspectSwitch: boolean
}

export interface InspectSwitches {
  /** Health reports; frames taken from the live image; the inspection itself. */
  pushStatus?: Switch
  authStatus?: Switch
  inspectSwitch?: Switch
  isPushStatus?: boolean
  isAuthStatus?: boolean
  isInspectionStatus?: boolean
  /** Spelled so by the server. */
  inspectTimeSwicth?: InspectTime[]
}

const initial = {
  getDevSwitchInfo: {
    pushStatus: 'off',
    authStatus: 'off',
    inspectSwitch: 'off',
    isPushStatus: false,
    isAuthStatus: false,
    isInspectionStatus: false,
    inspectTimeSwicth: [
      {inspectTime: '7', timeType: 'am', inspectSwitch: true},
      {inspectTime: '13', timeType: 'pm', inspectSwitch: true},
      {inspectTime: '19', timeType: 'night', inspectSwitch: true},
    ],
  } as InspectSwitches,
  /** The device encrypts its recordings with a key of the user's own. */
  isDecode: false,
}
export type InspectState = typeof initial

export const inspectConfig = {state: initial, reducers: {update: merge<InspectState>}}
