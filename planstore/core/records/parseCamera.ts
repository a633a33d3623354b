import {parseString} from '@app/runtime/parse/fields'
import {string2bool} from '../devices'
import type {Device} from '../types'
import {omitUnrenderableFields, parseRecords} from './fields'

const displayedFields = ['channelId', 'productId', 'deviceModelPic', 'strategyStatus', 'grade', 'level']
/** Flags that the server may send as strings. An empty string means undefined. */
const flagFields = [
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

/** Parses a camera with its lenses, or a single lens, from any server list or from storage. */
function parseCamera(raw: Record<string, unknown>): Device {
  const {deviceId, deviceName, channelName, channels} = raw
  const stringFlags = flagFields.filter(name => typeof raw[name] === 'string')
  return {
    ...omitUnrenderableFields(raw, displayedFields),
    ...Object.fromEntries(stringFlags.map(name => [name, string2bool(raw[name] || undefined)])),
    deviceId: parseString(deviceId),
    ...(deviceName !== undefined && {deviceName: parseString(deviceName)}),
    ...(channelName !== undefined && {channelName: parseString(channelName)}),
    ...(channels !== undefined && {channels: parseCameras(channels)}),
  }
}

/** Returns cameras with their fields as received, because orders and analytics send them back unchanged. */
export const getUnparsedCameras = (list: unknown): Device[] => parseRecords(list) as Partial<Device>[] as Device[]

/** Parses a list of cameras, dropping entries without an ID. */
export const parseCameras = (list: unknown): Device[] =>
  parseRecords(list)
    .map(parseCamera)
    .filter(({deviceId}) => deviceId)
