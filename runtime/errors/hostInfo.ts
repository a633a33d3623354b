import {createBridge} from '../bridge/hostBridge'
import {reportingPlugin} from './reportingPlugin'

export interface HostOptions {
  isMainLand?: boolean
  /** Takes the place of the edition's scheme word, where the plug-in's reports have one. */
  bridgingHost?: string
  /** Stands in front whatever the plug-in's reports have. */
  scheme?: string
}
export type PageInfo = Record<string, unknown> & {appId?: string}

const postNative = createBridge({style: 'uri'})

function address(path: string, {isMainLand = true, bridgingHost, scheme}: HostOptions): string {
  const {schemes} = reportingPlugin().form
  const word = scheme || (schemes && (bridgingHost || (isMainLand ? schemes.mainland : schemes.oversea)))
  return word ? `${word}://${path}` : path
}

/** The plug-in page now on screen. */
export const getCurRNPage = (options: HostOptions = {}): Promise<PageInfo> =>
  postNative(address('common/getCurRNPage', options))

export const getApplicationInfo = (options: HostOptions = {}): Promise<{networkType?: unknown}> =>
  postNative(address('common/getApplicationInfo', options))
