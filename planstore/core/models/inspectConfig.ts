import {merge} from '@app/runtime/store/merge'

type Switch = 'on' | 'off'

export interface InspectTime {
  /** Hour of the day on the 24-hour clock. */
  inspectTime: string
  timeType: 'am' | 'pm' | 'night'
  switchStatus?: Switch
  inspectSwitch: boolean
}

export interface InspectSwitches {
  /** Switches for health reports, for access to the live view, and for the inspection itself. */
  pushStatus?: Switch
  authStatus?: Switch
  inspectSwitch?: Switch
  /** The same three switches as flags. */
  isPushStatus?: boolean
  isAuthStatus?: boolean
  isInspectionStatus?: boolean
  /** The server's spelling. */
  inspectTimeSwicth?: InspectTime[]
}

const initial = {
  /** Settings of the camera that was fetched or changed last. No screen reads them yet. */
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
  /** Whether the camera encrypts its recordings with the user's own key. */
  isDecode: false,
}
export type InspectState = typeof initial

export const inspectConfig = {state: initial, reducers: {update: merge<InspectState>}}
