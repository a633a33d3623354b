import type {Household} from '../household/types'
import {getImageUrl} from '../originPlaceholder'
import {scenes} from '../scenes/data/scenes'
import type {Fields} from '../types'

const getSettingsUrl = ({deviceId, productId}: {deviceId: string; productId: string}) =>
  `rn://device/gotoSetting?deviceId=${deviceId}&productId=${productId}`

/** Fields of the cameras that differ from the others, by device ID. */
const specialFields: Record<string, Fields> = {
  c2: {channelId: '0', channelName: 'Garden'},
  c3: {linkStatus: 'share'},
  c7: {status: 'offline'},
}

const entry = (deviceId: string, deviceName: string, image: string, more: Fields): Fields => ({
  deviceId,
  productId: `p-${image}`,
  deviceName,
  deviceModel: 'KIT-100',
  icon: getImageUrl(image),
  channelNum: 0,
  channelList: [],
  apList: [],
  ...more,
})

/** Returns the devices, homes and scenes that answers mention or ask the user to select. */
export function toAgentEntities(household: Household) {
  /** Seven cameras, including a camera channel, a shared camera and an offline one. */
  const devices: Fields[] = household.devices
    .filter(({record}) => /^c[1-7]$/.test(record.deviceId))
    .map(({record}, index) => ({
      deviceId: record.deviceId,
      productId: record.productId,
      channelId: '',
      deviceName: record.name,
      channelName: '',
      deviceModel: index % 2 === 0 ? 'KIT-100' : 'HUB-7',
      icon: record.icon,
      status: 'online',
      linkStatus: 'bind',
      url: getSettingsUrl(record),
      ...specialFields[record.deviceId],
    }))
  return {
    devices,
    homes: household.families.map(
      ({familyId, name, role}): Fields => ({
        familyId,
        name,
        role,
        url: `rn://families/FamilyInfo?familyId=${familyId}`,
      }),
    ),
    scenes: scenes.map(({id, name, picture}): Fields => ({sceneId: String(id), name, picture})),
    devicePages: buildDevicePages(devices),
  }
}

export type AgentEntities = ReturnType<typeof toAgentEntities>

/** Returns all devices in two pages, including a recorder with channels, a gateway with a sensor, and a group. */
const buildDevicePages = (devices: Fields[]): Fields[][] => [
  [
    ...devices.map(device => ({...device, channelId: '', channelName: '', channelNum: 1, category: 'IPC'})),
    entry('d2', 'Garage recorder', 'recorder', {
      productId: '',
      category: 'NVR',
      channelNum: 2,
      channelList: [
        {channelId: '2', channelName: 'Yard'},
        {channelId: '10', channelName: 'Driveway'},
      ],
    }),
  ],
  [
    entry('d5', 'Lamp', 'lamp', {category: 'Light', role: 'share'}),
    entry('d8', 'Gateway', 'gateway', {category: 'ARC', apList: [{apId: 'a1', apName: 'Window sensor'}]}),
    // In this list, only groups have this flag.
    entry('g1', 'All lamps', 'lamp', {groupControlFlg: '0'}),
  ],
]
