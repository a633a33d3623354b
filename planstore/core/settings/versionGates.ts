import {session} from '@app/runtime/session'
import {compareVersions} from '@app/runtime/utils/compareVersions'

// What the host app supports, by its own version or that of its protocol. An unknown version counts as too old.

const appIsAtLeast = (minimum: string) => compareVersions(minimum, session.clientVersion)
const protocolIsAtLeast = (minimum: string) => compareVersions(minimum, session.clientProtocolVersion)

export const supportGetDeviceInfo = () => appIsAtLeast('6.9.0')
export const supportIOSAddDeviceExit = () => appIsAtLeast('6.12.0')
export const supportDeviceDetailGet = () => appIsAtLeast('8.12.0')
export const supportStarter = () => protocolIsAtLeast('7.3.2')
export const supportRecycle = () => protocolIsAtLeast('9.0.1')
export const supportShare = () => protocolIsAtLeast('9.0.1')
export const supportAppleSubcriptionsGet = () => protocolIsAtLeast('9.2.7')
export const supportToDailyEventNewParams = () => protocolIsAtLeast('9.3.8')
export const supportDescriptiveAlertsShow = () => protocolIsAtLeast('9.4.0')
export const supportToAiDailyQuickLook = () => protocolIsAtLeast('9.4.5')
export const supportToAiAgentSetting = () => protocolIsAtLeast('9.4.7')
export const supportToPersonMarkManageNewModule = () => protocolIsAtLeast('9.6.2')
