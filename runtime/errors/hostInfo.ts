import {createBridge} from '../bridge/hostBridge'
import {reportingPlugin} from './reportingPlugin'

export interface HostOptions {
  isMainLand?: boolean
  /** Takes the place of the edition's scheme word. */
  bridgingHost?: string
}
export type PageInfo = Record<string, unknown> & {appId?: string}

const postNative = createBridge({style: 'uri'})

function address(path: string, {isMainLand = true, bridgingHost}: HostOptions): string {
  const {schemes} = reportingPlugin().form
  if (!schemes) return path
  return `${bridgingHost || (isMainLand ? schemes.mainland : schemes.oversea)}://${path}`
}

/** The plug-in page now on screen. */
export const getCurRNPage = (options: HostOptions = {}): Promise<PageInfo> =>
  postNative(address('common/getCurRNPage', options))

export const getApplicationInfo = (options: HostOptions = {}): Promise<{networkType?: unknown}> =>
  postNative(address('common/getApplicationInfo', options))
