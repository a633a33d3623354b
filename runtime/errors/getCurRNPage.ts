import {createBridge} from '../bridge/hostBridge'
import {hostPath} from '../bridge/hostPath'

export type PageInfo = Record<string, unknown> & {appId?: string}

const postNative = createBridge({style: 'uri'})

/** The plug-in page now on screen. */
export const getCurRNPage = (): Promise<PageInfo> => postNative(hostPath('common/getCurRNPage'))

/** Shows the first tab of the app's home page. */
export const ErrorGoIndex = (): Promise<unknown> => postNative('mv://go/home?index=0')
