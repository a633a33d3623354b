import {isMainland} from '@app/runtime/edition/edition'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {postNative, startModule} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/** Pages of the host app: `AgentScenarioConfig` shows a camera's agent, `AISmartSceneIndex` sets one up. */
export type AgentPage = 'AgentScenarioConfig' | 'AISmartSceneIndex'

/** Opens a camera's agent, or its setup, in the host app. */
export function openAgentPage(page: AgentPage, {deviceId, channelId, productId}: Partial<DeviceRef>): void {
  const ext = JSON.stringify({
    enter_from: 'vas',
    pid: productId === '-1' ? '' : productId,
    did: deviceId,
    cid: channelId,
  })
  const options = {statusBarStyle: '0', bundleVersion: '9.6.0.0'}
  const opening = isMainland()
    ? postNative('common/startModule', {moduleKey: 'AISmartScene', moduleName: page, extendParam: ext, ...options})
    : startModule({mk: 'AISmartScene', mn: page, ext, ...options})
  opening.catch(showOpenFailure)
}
