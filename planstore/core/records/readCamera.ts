import {text} from '@app/runtime/read/fields'
import {string2bool} from '../devices'
import type {Device} from '../types'
import {plain, records} from './fields'

const shown = ['channelId', 'productId', 'deviceModelPic', 'strategyStatus', 'grade', 'level']
/** Flags that some servers send as strings. An empty string means undefined. */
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

/** Parses a camera or lens, including its own lenses, from any list of the server or from storage. */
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

/** Parses a list of cameras, dropping entries without an ID. */
export const readCameras = (list: unknown): Device[] =>
  records(list)
    .map(readCamera)
    .filter(({deviceId}) => deviceId)
