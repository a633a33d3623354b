import {parseNestedJson} from '../parseHostCall'
import type {Fields} from '../types'
import {HostCallError, type Operation, type OperationContext} from './types'

/** Searches all of the user's homes, because the AI agent lists and opens the devices of each. */
async function fetchDeviceInfo(deviceId: string | undefined, {phone}: OperationContext): Promise<Fields | undefined> {
  const allDevices = {roomId: '-1', offset: 0, limit: 100}
  for (const {familyId} of await phone.families) {
    const response = await phone.callCloud('device.list.DeviceBasicInfoQuery', {...allDevices, familyId})
    const {deviceList = []} = (response ?? {}) as {deviceList?: Fields[]}
    const device = deviceList.find(listed => String(listed.deviceId) === deviceId)
    if (device) return device
  }
}

async function fetchRequiredDeviceInfo(deviceId: string | undefined, context: OperationContext): Promise<Fields> {
  const device = await fetchDeviceInfo(deviceId, context)
  if (!device) throw new HostCallError(`unknown device ${deviceId}`)
  return device
}

/** State of a memory card that works, in a device's properties. */
const memoryCardJson = '{"14600":{"14603":1}}'

export const devices: Record<string, Operation> = {
  'device/getDeviceInfo': async ({did}, context) => {
    const {catalog, productId} = await fetchRequiredDeviceInfo(did, context)
    return {deviceModel: productId, catalog, subCategory: 'standard', propertiesMap: memoryCardJson}
  },
  'device/getDeviceInfoCache': async ({did}, {phone}) => {
    const response = await phone.callCloud('vas.protect.GetDeviceInfoListNeutral', {deviceList: [{deviceId: did}]})
    if (!response) throw new HostCallError('server request failed')
    const [camera] = (response as {deviceList: Fields[]}).deviceList
    return {refs: camera?.isMultiCamera === 'true' ? ['cm_multiCamera'] : []}
  },
  // Keys for decrypting images from the cloud storage, as an object on iOS and as a JSON string on Android.
  'media/cloudSpacePassword': ({devices = '[]'}, {phone}) => {
    const cameras = parseNestedJson(devices) as {deviceId: string}[]
    const keys = Object.fromEntries(cameras.map(({deviceId}) => [deviceId, {cloudKey: `key of ${deviceId}`}]))
    return phone.state.settings.system === 'ios' ? keys : JSON.stringify(keys)
  },
  'device/getDeviceDetail': async ({deviceId}, context) => {
    const device = await fetchDeviceInfo(deviceId, context)
    return {status: device !== undefined}
  },
}
