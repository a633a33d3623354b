import {createBridge} from '../bridge/hostBridge'
import {hostPath} from '../bridge/hostPath'

export type PageInfo = Record<string, unknown> & {appId?: string}

const postNative = createBridge({style: 'uri'})

/** Fetches the plug-in page that is on screen. */
export const getCurRNPage = (): Promise<PageInfo> => postNative(hostPath('common/getCurRNPage'))

/** Opens the first tab of the host app's home page. */
export const ErrorGoIndex = (): Promise<unknown> => postNative('mv://go/home?index=0')
