import {pictureOf} from '../here'
import {devices as household} from '../scenes/data/devices'
import type {Fields} from '../types'

const settingsOf = ({deviceId, productId}: {deviceId: string; productId: string}) =>
  `rn://device/gotoSetting?deviceId=${deviceId}&productId=${productId}`

/** What an answer may ask the user to pick: seven cameras, one of them a channel, one shared, one offline. */
export const devices: Fields[] = household
  .filter(({record}) => /^c[1-7]$/.test(record.deviceId))
  .map(({record}, at) => ({
    deviceId: record.deviceId,
    productId: record.productId,
    channelId: at === 1 ? '0' : '',
    deviceName: record.name,
    channelName: at === 1 ? 'Garden' : '',
    deviceModel: at % 2 === 0 ? 'KIT-100' : 'HUB-7',
    icon: record.icon,
    status: at === 6 ? 'offline' : 'online',
    linkStatus: at === 2 ? 'share' : 'bind',
    url: settingsOf(record),
  }))

export const homes: Fields[] = ['Maple Street', 'Cabin', 'Office', 'Boat', 'Workshop', 'Grandma'].map((name, at) => ({
  familyId: String(1001 + at),
  name,
  role: at === 0 ? 'owner' : 'member',
  url: `rn://families/FamilyInfo?familyId=${1001 + at}`,
}))

export const scenes: Fields[] = ['Good night', 'Movie', 'Away', 'Reading', 'Dinner', 'Garden'].map((name, at) => ({
  sceneId: String(at + 1),
  name,
  picture: ['home_control_icon_shuijiao', 'home_control_icon_yingyin', ''][at % 3],
}))

const entry = (deviceId: string, deviceName: string, picture: string, more: Fields): Fields => ({
  deviceId,
  productId: `p-${picture}`,
  deviceName,
  deviceModel: 'KIT-100',
  icon: pictureOf(picture),
  channelNum: 0,
  channelList: [],
  apList: [],
  ...more,
})

/** The two pages of the list of all devices: a recorder with channels, a gateway with an access point, a group. */
export const allDevices: Fields[][] = [
  [
    ...devices.map(device => ({...device, channelId: '', channelName: '', channelNum: 1, category: 'IPC'})),
    entry('d2', 'Garage recorder', 'recorder', {
      productId: '',
      category: 'NVR',
      channelNum: 2,
      channelList: [
        {channelId: '2', channelName: 'Yard'},
        {channelId: '10', channelName: 'Drive'},
      ],
    }),
  ],
  [
    entry('d5', 'Lamp', 'lamp', {category: 'Light', role: 'share'}),
    entry('d8', 'Gateway', 'gateway', {category: 'ARC', apList: [{apId: 'a1', apName: 'Window sensor'}]}),
    entry('g1', 'All lamps', 'lamp', {groupControlFlg: '0'}),
  ],
]
