import {ShowType} from '@app/scenes/common/device/showType'
import {
  backDoorSensor,
  climateSensor,
  createCamera,
  device,
  frontDoorCamera,
  lamp,
  siren,
} from '../../household/devices'
import {familyIds} from '../../household/familyIds'
import {PropertyCode} from '../../household/propertyCode'
import type {Device} from '../../household/types'
import type {Fields} from '../../types'
import type {DeviceElement, Properties, Scene} from '../types'

/** Creates an action of a device, as scenes contain it. */
export const createDeviceAction = (target: Device, properties: Properties, more: Fields = {}): DeviceElement => ({
  ...target.record,
  entityType: 'DEVICE',
  entityId: target.record.deviceId,
  entityName: target.record.name,
  channel: '0',
  properties,
  exterior: [],
  delay: {minute: 0, second: 0},
  ...more,
})
const createActionValue = (enumeration: string, title: string, showType: number, iconIdentifier = '') => ({
  enumeration,
  title,
  icon: '',
  iconIdentifier,
  showType,
  sortWeight: 0,
})
export const lampOffAction = createDeviceAction(
  lamp,
  {[PropertyCode.Power]: 'off'},
  {exterior: [createActionValue(PropertyCode.Power, 'Turn off', ShowType.DescribedValues, 'smart_icon_off')]},
)

/** Creates a condition about a device, as automations contain it. */
export const createDeviceCondition = (source: Device, properties: Properties, more: Fields = {}): DeviceElement => ({
  ...source.record,
  entityType: 'DEVICE',
  entityId: source.record.deviceId,
  entityName: source.record.name,
  chnId: null,
  chnName: null,
  properties,
  exterior: Object.keys(properties).map(key => ({msgType: key, showType: ShowType.Values, enumeration: key})),
  ...more,
})

const MINUTES_PER_DAY = 24 * 60

/** Converts a local time and its weekdays to UTC, as the server stores them. */
function toUtc(days: number[], hour: number, minute = 0) {
  const minutes = hour * 60 + minute + new Date().getTimezoneOffset()
  const dayOffset = Math.floor(minutes / MINUTES_PER_DAY)
  const time = minutes - dayOffset * MINUTES_PER_DAY
  return {days: days.map(day => (day + dayOffset + 7) % 7).sort(), hour: Math.floor(time / 60), minute: time % 60}
}
const formatClockTime = ({hour, minute}: {hour: number; minute: number}) =>
  [hour, minute].map(part => String(part).padStart(2, '0')).join(':')

const allWeekdays = [0, 1, 2, 3, 4, 5, 6]
const allDayPeriod = {effectiveTime: {week: allWeekdays.join(), timeType: '0', beginTime: '00:00', endTime: '23:59'}}
const createNightPeriod = () => {
  const begin = toUtc(allWeekdays, 22)
  const end = toUtc(allWeekdays, 6)
  return {
    effectiveTime: {
      week: begin.days.join(),
      timeType: '3',
      beginTime: formatClockTime(begin),
      endTime: formatClockTime(end),
    },
  }
}
const createWeekdayCondition = (hour: number, minute: number) => {
  const {days, ...time} = toUtc([1, 2, 3, 4, 5], hour, minute)
  const names = days.map(day => ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'][day])
  return {entityType: 'TIMING', properties: {cron: `0 ${time.minute} ${time.hour} ? * ${names.join()}`}}
}

type RequiredFields = 'id' | 'name' | 'picture' | 'actionList'

const createManualScene = (fields: Pick<Scene, RequiredFields> & Partial<Scene>): Scene => ({
  familyId: familyIds.mapleStreet,
  smartType: 'scene',
  conditionList: [],
  statusConditionList: [],
  homeType: 'customize',
  enable: true,
  showHomepage: false,
  sort: 0,
  ...fields,
})
const createAutomation = (fields: Pick<Scene, RequiredFields | 'conditionList'> & Partial<Scene>): Scene =>
  createManualScene({
    smartType: 'auto',
    automationName: fields.name,
    matchType: 'ANY',
    statusMatchType: 'ALL',
    precondition: allDayPeriod,
    areaName: Intl.DateTimeFormat().resolvedOptions().timeZone,
    ...fields,
  })

const coldWeatherCondition = JSON.stringify({
  temperatureType: 1,
  currentValue: 5,
  minValue: '',
  maxValue: '',
  rule: 'lt',
  smartType: 1,
  address: encodeURIComponent('12 Maple Street'),
  latitude: 52.5,
  longitude: 13.4,
  gspType: 'wgs84',
})

export const scenes: Scene[] = [
  createManualScene({
    id: 1,
    name: 'Good night',
    picture: 'smart_mode_night',
    actionList: [
      lampOffAction,
      {entityType: 'DELAYTIME', properties: {delay: '60'}},
      {
        entityType: 'AUTO',
        entityId: 13,
        entityName: 'Cold outside',
        icon: 'smart_mode_weatherchanges',
        properties: {automationEnable: '0'},
        delay: {minute: 1, second: 0},
      },
    ],
    showHomepage: true,
    sort: 1,
  }),
  createManualScene({
    id: 2,
    name: 'Movie',
    picture: 'smart_mode_custom_movie',
    actionList: [
      createDeviceAction(
        lamp,
        {[PropertyCode.Power]: 'on', brightness: 200, color: 'red', mode: 'candle'},
        {
          exterior: [
            createActionValue(PropertyCode.Power, 'Turn on', ShowType.DescribedValues, 'smart_icon_on'),
            createActionValue('brightness', 'Brightness: 20%', ShowType.Slider, 'smart_icon_spotlight_on'),
            createActionValue('color', 'Color: Red', ShowType.List, 'smart_icon_enable'),
            createActionValue('mode', 'Mode: Candle', ShowType.Wheel, 'smart_icon_mute'),
          ],
        },
      ),
      createDeviceAction(frontDoorCamera, {[PropertyCode.PrivacyMode]: '0'}),
      {entityType: 'USER', entityId: '', properties: {DND: 'on'}, delay: {minute: 0, second: 0}},
      createDeviceAction(createCamera('c1', 'Camera 1'), {motionDetect: 'off'}),
      createDeviceAction(createCamera('c2', 'Camera 2'), {motionDetect: 'off'}),
    ],
    showHomepage: true,
    sort: 2,
  }),
  createManualScene({id: 3, name: 'Coffee break', picture: 'smart_mode_custom_relax', actionList: []}),
  createManualScene({
    id: 4,
    name: 'Panic button',
    picture: 'smart_mode_custom_run',
    actionList: [
      createDeviceAction(
        siren,
        {[PropertyCode.Siren]: ''},
        {exterior: [createActionValue(PropertyCode.Siren, 'Sound the siren', ShowType.NoValue, 'smart_icon_alarm')]},
      ),
      lampOffAction,
    ],
  }),
  createManualScene({
    id: 5,
    familyId: familyIds.cabin,
    name: 'Leave the cabin',
    picture: 'smart_mode_away',
    actionList: [{entityType: 'USER', entityId: '', properties: {FAMILY_ARM: 'away'}, delay: {minute: 0, second: 0}}],
  }),
  createAutomation({
    id: 11,
    name: 'Person at door',
    picture: 'smart_mode_people_record',
    precondition: createNightPeriod(),
    conditionList: [createDeviceCondition(frontDoorCamera, {[PropertyCode.PersonDetected]: ''})],
    actionList: [
      createDeviceAction(
        frontDoorCamera,
        {recordVideo: 'on'},
        {...frontDoorCamera.recording, notTurnPtz: true, enableSmartTrack: true},
      ),
    ],
  }),
  createAutomation({
    id: 12,
    name: 'Weekday lights',
    picture: 'smart_mode_time',
    precondition: '',
    // Time zone of the phone that saved the scene. If this phone's differs, the editor lets the user save it again.
    areaName: 'Pacific/Chatham',
    sceneStatus: 'local',
    conditionList: [createWeekdayCondition(18, 30)],
    actionList: [lampOffAction],
  }),
  createAutomation({
    id: 13,
    name: 'Cold outside',
    picture: 'smart_mode_weatherchanges',
    conditionList: [
      {
        entityType: 'WEATHER',
        showTitle: 'Temperature',
        showContent: '<5°C',
        icon: 'smart_icon_weather_change_temperature',
        properties: {type: 1, cond: coldWeatherCondition},
      },
    ],
    statusConditionList: [
      createDeviceCondition(backDoorSensor, {[PropertyCode.DoorOpen]: '0'}, {exterior: undefined}),
      createDeviceCondition(
        climateSensor,
        {[PropertyCode.Temperature]: JSON.stringify({min: -10, max: 18, rule: 'in'})},
        {exterior: undefined},
      ),
    ],
    actionList: [
      createDeviceAction(
        lamp,
        {blink: ''},
        {exterior: [createActionValue('blink', 'Blink', ShowType.NoValue, 'smart_icon_on')]},
      ),
    ],
  }),
  createAutomation({
    id: 14,
    name: 'Basement door',
    picture: 'smart_mode_device',
    sceneStatus: 'invalid',
    conditionList: [createDeviceCondition(device('gone', 'Basement sensor', 'door'), {opendoormagnetic: ''})],
    actionList: [lampOffAction],
  }),
  createAutomation({
    id: 15,
    name: 'Welcome home',
    picture: 'smart_mode_location',
    enable: false,
    conditionList: [createDeviceCondition(backDoorSensor, {opendoormagnetic: ''})],
    actionList: [],
  }),
]
