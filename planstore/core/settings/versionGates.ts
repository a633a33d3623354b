import {session} from '@app/runtime/session'
import {compareVersions} from '@app/runtime/utils/compareVersions'

/** Returns a function that checks if the host app is recent enough. An unknown version counts as too old. */
const app = (minimum: string) => () => compareVersions(minimum, session.clientVersion)
const protocol = (minimum: string) => () => compareVersions(minimum, session.clientProtocolVersion)

export const supportGetDeviceInfo = app('6.9.0')
export const supportIOSAddDeviceExit = app('6.12.0')
export const supportDeviceDetailGet = app('8.12.0')
export const supportStarter = protocol('7.3.2')
export const supportRecycle = protocol('9.0.1')
export const supportShare = protocol('9.0.1')
export const supportAppleSubcriptionsGet = protocol('9.2.7')
export const supportToDailyEventNewParams = protocol('9.3.8')
export const supportDescriptiveAlertsShow = protocol('9.4.0')
export const supportToAiDailyQuickLook = protocol('9.4.5')
export const supportToAiAgentSetting = protocol('9.4.7')
export const supportToPersonMarkManageNewModule = protocol('9.6.2')
