import {type BridgeParams, createBridge} from '../bridge/hostBridge'
import {hostPath} from '../bridge/hostPath'

/** What the host tells of the phone and the app; a host may leave out any of it. */
export interface ApplicationInfo extends BridgeParams {
  screen_width?: number | string
  screen_height?: number | string
  systemTimeZoneName?: string
  app_name?: string
  /** Empty where the host knows no dark mode. */
  darkMode?: string
  networkType?: string
  /** 1 in a test version of the app. */
  testVersion?: number | string
}

const postNative = createBridge({style: 'uri'})
let latest: ApplicationInfo = {}
let round: Promise<ApplicationInfo> | undefined

/** The host's last answer; empty before the first. */
export const applicationInfo = (): ApplicationInfo => latest

/** Asks the host anew: one round at a time, shared by all callers. */
export function getApplicationInfo(mainland: boolean): Promise<ApplicationInfo> {
  round ??= postNative<ApplicationInfo | undefined>(hostPath('common/getApplicationInfo', mainland ? 'mv' : ''), {})
    .then(info => {
      latest = info ?? {}
      return latest
    })
    .finally(() => {
      round = undefined
    })
  return round
}
