import {type BridgeParams, createBridge} from '../bridge/hostBridge'
import {addHostScheme} from '../bridge/hostScheme'

/** Information from the host about the phone and the app. Any field may be missing. */
export interface ApplicationInfo extends BridgeParams {
  screen_width?: number | string
  screen_height?: number | string
  systemTimeZoneName?: string
  app_name?: string
  /** Empty if the host has no dark mode. */
  darkMode?: string
  networkType?: string
  /** 1 in test versions of the app. */
  testVersion?: number | string
}

const postNative = createBridge({style: 'uri'})
let latest: ApplicationInfo = {}
let pendingRequest: Promise<ApplicationInfo> | undefined

/** Returns the latest information from the host. Empty until the host has responded. */
export const getCachedApplicationInfo = (): ApplicationInfo => latest

/** Fetches the information from the host. Calls made during a request share its response. */
export function getApplicationInfo(mainland: boolean): Promise<ApplicationInfo> {
  pendingRequest ??= fetchApplicationInfo(mainland).finally(() => {
    pendingRequest = undefined
  })
  return pendingRequest
}

async function fetchApplicationInfo(mainland: boolean): Promise<ApplicationInfo> {
  const path = addHostScheme('common/getApplicationInfo', mainland ? 'mv' : '')
  const info = await postNative<ApplicationInfo | undefined>(path, {})
  latest = info ?? {}
  return latest
}
