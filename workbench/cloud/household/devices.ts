import {ShowType} from '@app/scenes/common/device/showType'
import {getImageUrl} from '../originPlaceholder'
import type {Fields} from '../types'
import {familyIds} from './familyIds'
import {PropertyCode} from './propertyCode'
import type {Capability, Device} from './types'

const value = (enumeration: string, title: string, icon = '') => ({enumeration, title, icon, iconIdentifier: icon})

// Triggers, states and actions without a title or icon. The app looks them up in its own table, by key and value.
const createTrigger = (msgType: string): Capability => ({msgType, showType: ShowType.Values})
const createState = (statusCond: string, ...values: string[]): Capability => ({
  statusCond,
  showType: ShowType.Values,
  dataDefinition: values.map(enumeration => ({enumeration})),
})
const createAction = (action: string, ...values: string[]): Capability => ({
  action,
  showType: ShowType.Values,
  enumeration: values,
  sortWeight: 0,
})

/** Parts of a device that differ from the defaults. `fields` are those of its record. */
type DeviceDetails = Partial<Omit<Device, 'record'>> & {fields?: Fields}

export function device(
  deviceId: string,
  name: string,
  image: string,
  {fields, ...details}: DeviceDetails = {},
): Device {
  const record = {
    deviceId,
    productId: `p-${image}`,
    name,
    icon: getImageUrl(image),
    status: 'online',
    channelId: '0',
  }
  return {familyId: familyIds.mapleStreet, catalog: 'IOT', ...details, record: {...record, ...fields}}
}

export const createCamera = (deviceId: string, name: string, details: DeviceDetails = {}) =>
  device(deviceId, name, 'camera', {
    catalog: 'IPC',
    triggers: [createTrigger('videoMotion')],
    states: [createState(PropertyCode.PrivacyMode, '0', '1')],
    actions: [createAction('motionDetect', 'on', 'off'), createAction('recordVideo', 'on')],
    homeMode: {kind: 'camera', selected: true, armed: true},
    ...details,
  })

const createRecorderChannel = (channelId: string, channelName: string) => ({
  channelId,
  channelName,
  triggers: [
    {msgType: 'human', title: 'Person detected', showType: ShowType.NoValue},
    {
      msgType: 'zone',
      title: 'Zone entered',
      showType: ShowType.List,
      dataDefinition: [value('left', 'Left'), value('right', 'Right')],
    },
  ],
  actions: [
    {
      action: 'motionDetect',
      title: 'Motion detection',
      showType: ShowType.DescribedValues,
      enumeration: ['on', 'off'],
      dataDefinition: [
        value('on', 'Detect motion', 'smart_icon_motion_n'),
        value('off', 'Ignore motion', 'smart_icon_motion_off'),
      ],
    },
  ],
})

const brightness = {title: 'Brightness', range: [0, 1000], step: 10, multiple: 10, unit: '%'}

export const frontDoorCamera = createCamera('d1', 'Front door camera', {
  triggers: [createTrigger(PropertyCode.PersonDetected), createTrigger('videoMotion')],
  actions: [createAction(PropertyCode.PrivacyMode, '1', '0'), createAction('recordVideo', 'on')],
  recording: {hasPreset: true, ptzChn: '0', multiView: '0', supportSmartTrack: true},
})
export const recorder = device('d2', 'Garage recorder', 'recorder', {
  catalog: 'NVR',
  channels: [createRecorderChannel('2', 'Yard'), createRecorderChannel('10', 'Driveway')],
  homeMode: {kind: 'camera', selected: true, armed: true},
})
export const climateSensor = device('d3', 'Living room sensor', 'thermometer', {
  triggers: [
    createTrigger('humidity_current'),
    createTrigger('tempe_current'),
    {msgType: 'alarm', title: 'Temperature alarm', showType: ShowType.NoValue},
  ],
  states: [createState(PropertyCode.Temperature), createState(PropertyCode.Humidity)],
})
export const backDoorSensor = device('d4', 'Back door sensor', 'door', {
  fields: {parentDevice: {deviceId: 'd8', name: 'Gateway'}, supportLocalControl: true},
  triggers: [createTrigger('opendoormagnetic'), {msgType: 'leftOpen', title: 'Left open', showType: ShowType.Duration}],
  states: [createState(PropertyCode.DoorOpen, '0', '1')],
})
export const lamp = device('d5', 'Lamp', 'lamp', {
  triggers: [{msgType: 'brightness', showType: ShowType.Comparison, ...brightness}],
  actions: [
    {
      action: PropertyCode.Power,
      title: 'Power',
      showType: ShowType.DescribedValues,
      sortWeight: 1,
      enumeration: ['on', 'off'],
      dataDefinition: [value('on', 'Turn on', 'smart_icon_on'), value('off', 'Turn off', 'smart_icon_off')],
    },
    {
      action: 'brightness',
      showType: ShowType.Slider,
      sortWeight: 2,
      iconIdentifier: 'smart_icon_spotlight_on',
      ...brightness,
    },
    {
      action: 'color',
      title: 'Color',
      showType: ShowType.List,
      sortWeight: 3,
      dataDefinition: ['Red', 'Green', 'Blue', 'Warm white'].map(name => value(name.toLowerCase(), name)),
    },
    {
      action: 'mode',
      title: 'Mode',
      showType: ShowType.Wheel,
      sortWeight: 4,
      dataDefinition: ['Reading', 'Party', 'Candle'].map(name => value(name.toLowerCase(), name)),
    },
    {action: 'blink', title: 'Blink', showType: ShowType.NoValue, sortWeight: 5},
    {action: 'firmware', title: 'Unsupported action type', showType: 7, sortWeight: 0},
  ],
})
export const robot = device('d6', 'Robot vacuum', 'robot', {
  fields: {rn: 'rn://robot/actions?mk=Robot-Middle&mn=Robot&ext={"page":"actions"}'},
})
export const gateway = device('d8', 'Gateway', 'gateway', {
  homeMode: {kind: 'gateway', selected: true, armed: true},
  actions: [
    {
      ...createAction('cmd-CloudArmed', 'on', 'off'),
      dataDefinition: [value('on', 'Arm home'), value('off', 'Disarm home')],
    },
  ],
})
export const siren = device('d7', 'Siren', 'siren', {
  fields: {status: 'offline', parentDevice: {deviceId: 'd8', name: 'Gateway'}},
  actions: [
    {
      action: PropertyCode.Siren,
      title: 'Sound the siren',
      showType: ShowType.NoValue,
      iconIdentifier: 'smart_icon_alarm',
    },
  ],
})
export const hallwayCamera = createCamera('d9', 'Hallway camera', {
  fields: {productId: ''},
  actions: [createAction('closeCamera', '1', '0')],
  homeMode: {kind: 'camera', selected: false, armed: false},
})

export const devices: Device[] = [
  frontDoorCamera,
  recorder,
  climateSensor,
  backDoorSensor,
  lamp,
  robot,
  siren,
  gateway,
  hallwayCamera,
  ...Array.from({length: 40}, (_, index) => createCamera(`c${index + 1}`, `Camera ${index + 1}`)),
  createCamera('k1', 'Cabin camera', {familyId: familyIds.cabin, homeMode: undefined}),
  device('k2', 'Cabin heater', 'thermometer', {familyId: familyIds.cabin}),
]
