import {parseString} from '@app/runtime/parse/fields'
import {string2bool} from '../devices'
import type {Device} from '../types'
import {omitUnrenderableFields, parseRecords} from './fields'

const displayedFields = ['channelId', 'productId', 'deviceModelPic', 'strategyStatus', 'grade', 'level']
/** Flags that the server may send as strings. */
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

/** Returns the flags that were sent as strings. An empty string means undefined. */
function parseStringFlags(raw: Record<string, unknown>): Partial<Device> {
  const names = flagFields.filter(name => typeof raw[name] === 'string')
  return Object.fromEntries(names.map(name => [name, string2bool(raw[name] || undefined)]))
}

/**
 * Parses a camera with its lenses, or a single lens, from any server list or from storage. Missing fields stay missing,
 * because the camera is sent back to the server.
 */
function parseCamera(raw: Record<string, unknown>): Device {
  const {deviceId, deviceName, channelName, channels} = raw
  return {
    ...omitUnrenderableFields(raw, displayedFields),
    ...parseStringFlags(raw),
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
