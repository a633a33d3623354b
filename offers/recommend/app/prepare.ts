import type {Launch, Prepared} from '@app/runtime/plugin/types'
import {viewTimes} from '../../shared/viewTimes'
import {appleFlags} from '../core/request'

/**
 * Begins to ask what the App Store offers; nothing waits for it but the requests. Some pages of the app name their camera
 * in short words.
 */
export async function prepare(launch: Launch): Promise<Prepared> {
  appleFlags.begin()
  const {did: deviceId, cid: channelId, pid: productId} = launch.params
  return {params: {...(deviceId ? {deviceId, channelId, productId} : {}), ...launch.params, ...viewTimes(launch)}}
}
