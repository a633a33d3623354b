import {readJson} from '../readCall'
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
    return {deviceModel: productId, catalog, subCategory: 'standard', propertiesMap: '{"14600":{"14603":1}}'}
  },
  'device/getDeviceInfoCache': async ({did}, {phone}) => {
    const question = {deviceList: [{deviceId: did}]}
    const answer = await phone.askCloud('vas.protect.GetDeviceInfoListNeutral', question)
    if (!answer) throw new Refused('the cloud refused')
    const [camera] = (answer as {deviceList: Fields[]}).deviceList
    return {refs: camera?.isMultiCamera === 'true' ? ['cm_multiCamera'] : []}
  },
  // Keys for decrypting images from the cloud storage, as an object on iOS and as a JSON string on Android.
  'media/cloudSpacePassword': ({devices = '[]'}, {phone}) => {
    const asked = readJson(devices) as {deviceId: string}[]
    const keys = Object.fromEntries(asked.map(({deviceId}) => [deviceId, {cloudKey: `key of ${deviceId}`}]))
    return phone.state.settings.system === 'ios' ? keys : JSON.stringify(keys)
  },
  'device/getDeviceDetail': async ({deviceId}, here) => ({status: Boolean(await findDevice(deviceId, here))}),
}
