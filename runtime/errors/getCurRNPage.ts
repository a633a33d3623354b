import {createBridge} from '../bridge/hostBridge'
import {addHostScheme} from '../bridge/hostScheme'

export type PageInfo = Record<string, unknown> & {appId?: string}

const postNative = createBridge({style: 'uri'})

/** Fetches the host's info about the plug-in on screen. */
export const getCurRNPage = (): Promise<PageInfo> => postNative(addHostScheme('common/getCurRNPage'))
