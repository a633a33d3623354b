import {text} from '@app/runtime/read/fields'
import {string2bool} from '../devices'
import type {Device} from '../types'
import {plain, records} from './fields'

const shown = ['channelId', 'productId', 'deviceModelPic', 'strategyStatus', 'grade', 'level']
/** Some servers write them as texts, of which an empty one says nothing. */
const flags = [
  'isShare',
  'devPaasFlag',
  'deviceSupport',
  'supportCloudAOR',
  'fourBall',
  'unlimitedFlowFlag',
  'currentRenewFlag',
  'renewFlag',
  'strategyFlag',
  'promoteFlag',
  'current',
]

/** A camera or a lens as any list sends it, or as it was stored, with its own lenses. */
function readCamera(raw: Record<string, unknown>): Device {
  const {deviceId, deviceName, channelName, channels} = raw
  const written = flags.filter(name => typeof raw[name] === 'string')
  return {
    ...plain(raw, shown),
    ...Object.fromEntries(written.map(name => [name, string2bool(raw[name] || undefined)])),
    deviceId: text(deviceId),
    ...(deviceName !== undefined && {deviceName: text(deviceName)}),
    ...(channelName !== undefined && {channelName: text(channelName)}),
    ...(channels !== undefined && {channels: readCameras(channels)}),
  }
}

/** Those of a list that have an id. */
export const readCameras = (list: unknown): Device[] =>
  records(list)
    .map(readCamera)
    .filter(({deviceId}) => deviceId)
