import {isMainland} from '@app/runtime/edition/edition'
import {tellNotOpened} from '@app/services/base/tellNotOpened'
import {postNative, startModule} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/** Pages for a camera's agent: `AgentScenarioConfig` shows it, `AISmartSceneIndex` sets one up. */
export type AgentPage = 'AgentScenarioConfig' | 'AISmartSceneIndex'

/** Opens a page for a camera's agent, which belongs to another plug-in. */
export function openAgentPage(page: AgentPage, {deviceId, channelId, productId}: Partial<DeviceRef>): void {
  const ext = JSON.stringify({
    enter_from: 'vas',
    pid: productId === '-1' ? '' : productId,
    did: deviceId,
    cid: channelId,
  })
  const how = {statusBarStyle: '0', bundleVersion: '9.6.0.0'}
  const opened = isMainland()
    ? postNative('common/startModule', {moduleKey: 'AISmartScene', moduleName: page, extendParam: ext, ...how})
    : startModule({mk: 'AISmartScene', mn: page, ext, ...how})
  opened.catch(tellNotOpened)
}
