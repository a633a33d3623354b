import type {Fields} from '../types'
import {type Here, type Operation, Refused} from './types'

async function findDevice(deviceId: string | undefined, {phone}: Here): Promise<Fields | undefined> {
  const question = {roomId: '-1', offset: 0, limit: 100}
  for (const {familyId} of await phone.families) {
    const answer = await phone.askCloud('device.list.DeviceBasicInfoQuery', {...question, familyId})
    const {deviceList = []} = (answer ?? {}) as {deviceList?: Fields[]}
    const device = deviceList.find(listed => String(listed.deviceId) === deviceId)
    if (device) return device
  }
}

async function knownDevice(deviceId: string | undefined, here: Here): Promise<Fields> {
  const device = await findDevice(deviceId, here)
  if (!device) throw new Refused(`no device ${deviceId}`)
  return device
}

export const devices: Record<string, Operation> = {
  'device/getDeviceInfo': async ({did}, here) => {
    const {catalog, productId} = await knownDevice(did, here)
    return {deviceModel: productId, catalog, subCategory: '', propertiesMap: '{}'}
  },
  'device/getDeviceInfoCache': async ({did}, here) => {
    const {channelNum} = await knownDevice(did, here)
    return {refs: Number(channelNum) > 1 ? ['cm_multiCamera'] : []}
  },
  'device/getDeviceDetail': async ({deviceId}, here) => ({status: Boolean(await findDevice(deviceId, here))}),
}
