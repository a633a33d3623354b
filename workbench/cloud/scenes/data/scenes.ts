import {backDoor, camera, climate, device, frontDoor, lamp, siren} from '../../household/devices'
import {familyIds} from '../../household/familyIds'
import type {Device} from '../../household/types'
import type {Fields} from '../../types'
import type {Item, Scene} from '../types'

export const onDevice = (target: Device, properties: Fields, more: Fields = {}): Item => ({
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
const shown = (enumeration: string, title: string, showType: number, iconIdentifier = '') => ({
  enumeration,
  title,
  icon: '',
  iconIdentifier,
  showType,
  sortWeight: 0,
})
export const lampOff = onDevice(lamp, {11900: 'off'}, {exterior: [shown('11900', 'Turn off', 6, 'smart_icon_off')]})

const reported = (source: Device, properties: Fields, more: Fields = {}): Item => ({
  ...source.record,
  entityType: 'DEVICE',
  entityId: source.record.deviceId,
  entityName: source.record.name,
  chnId: null,
  chnName: null,
  properties,
  exterior: Object.keys(properties).map(key => ({msgType: key, showType: -1, enumeration: key})),
  ...more,
})

/** Converts a local time and its weekdays to UTC, as the server stores them. */
function inUTC(days: number[], hour: number, minute = 0) {
  const minutes = hour * 60 + minute + new Date().getTimezoneOffset()
  const shift = Math.floor(minutes / 1440)
  const time = minutes - shift * 1440
  return {days: days.map(day => (day + shift + 7) % 7).sort(), hour: Math.floor(time / 60), minute: time % 60}
}
const clock = ({hour, minute}: {hour: number; minute: number}) =>
  [hour, minute].map(part => String(part).padStart(2, '0')).join(':')

const everyDay = [0, 1, 2, 3, 4, 5, 6]
const wholeDay = {effectiveTime: {week: everyDay.join(), timeType: '0', beginTime: '00:00', endTime: '23:59'}}
const atNight = () => {
  const begin = inUTC(everyDay, 22)
  const end = inUTC(everyDay, 6)
  return {effectiveTime: {week: begin.days.join(), timeType: '3', beginTime: clock(begin), endTime: clock(end)}}
}
const onWeekdays = (hour: number, minute: number) => {
  const {days, ...time} = inUTC([1, 2, 3, 4, 5], hour, minute)
  const names = days.map(day => ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'][day])
  return {entityType: 'TIMING', properties: {cron: `0 ${time.minute} ${time.hour} ? * ${names}`}}
}

const manual = (id: number, name: string, picture: string, actionList: Item[], more: Fields = {}): Scene => ({
  id,
  familyId: familyIds.mapleStreet,
  smartType: 'scene',
  name,
  picture,
  actionList,
  conditionList: [],
  statusConditionList: [],
  homeType: 'customize',
  enable: true,
  showHomepage: false,
  sort: 0,
  ...more,
})
const automation = (
  id: number,
  name: string,
  picture: string,
  conditionList: Item[],
  actionList: Item[],
  more: Fields = {},
): Scene => ({
  ...manual(id, name, picture, actionList),
  smartType: 'auto',
  automationName: name,
  conditionList,
  matchType: 'ANY',
  statusMatchType: 'ALL',
  precondition: wholeDay,
  areaName: Intl.DateTimeFormat().resolvedOptions().timeZone,
  ...more,
})

const coldWeather = JSON.stringify({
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
  manual(
    1,
    'Good night',
    'smart_mode_night',
    [
      lampOff,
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
    {showHomepage: true, sort: 1},
  ),
  manual(
    2,
    'Movie',
    'smart_mode_custom_movie',
    [
      onDevice(
        lamp,
        {11900: 'on', brightness: 200, colour: 'red', mode: 'candle'},
        {
          exterior: [
            shown('11900', 'Turn on', 6, 'smart_icon_on'),
            shown('brightness', 'Brightness: 20%', 4, 'smart_icon_spotlight_on'),
            shown('colour', 'Colour: Red', 1, 'smart_icon_enable'),
            shown('mode', 'Mode: Candle', 5, 'smart_icon_mute'),
          ],
        },
      ),
      onDevice(frontDoor, {13100: '0'}),
      {entityType: 'USER', entityId: '', properties: {DND: 'on'}, delay: {minute: 0, second: 0}},
      onDevice(camera('c1', 'Camera 1'), {motionDetect: 'off'}),
      onDevice(camera('c2', 'Camera 2'), {motionDetect: 'off'}),
    ],
    {showHomepage: true, sort: 2},
  ),
  manual(3, 'Empty scene', 'smart_mode_custom_relax', []),
  manual(4, 'Half broken', 'smart_mode_custom_run', [
    onDevice(siren, {25500: ''}, {exterior: [shown('25500', 'Sound the siren', 0, 'smart_icon_alarm')]}),
    lampOff,
  ]),
  manual(
    5,
    'Leave the cabin',
    'smart_mode_away',
    [{entityType: 'USER', entityId: '', properties: {FAMILY_ARM: 'away'}, delay: {minute: 0, second: 0}}],
    {familyId: familyIds.cabin},
  ),
  automation(
    11,
    'Person at door',
    'smart_mode_people_record',
    [reported(frontDoor, {'312600:0': ''})],
    [onDevice(frontDoor, {recordVideo: 'on'}, {...frontDoor.recording, notTurnPtz: true, enableSmartTrack: true})],
    {precondition: atNight()},
  ),
  automation(12, 'Weekday light', 'smart_mode_time', [onWeekdays(18, 30)], [lampOff], {
    precondition: '',
    areaName: 'Pacific/Chatham',
    sceneStatus: 'local',
  }),
  automation(
    13,
    'Cold outside',
    'smart_mode_weatherchanges',
    [
      {
        entityType: 'WEATHER',
        showTitle: 'Temperature',
        showContent: '<5°C',
        icon: 'smart_icon_weather_change_temperature',
        properties: {type: 1, cond: coldWeather},
      },
    ],
    [onDevice(lamp, {blink: ''}, {exterior: [shown('blink', 'Blink', 0, 'smart_icon_on')]})],
    {
      statusConditionList: [
        reported(backDoor, {16300: '0'}, {exterior: undefined}),
        reported(climate, {16000: JSON.stringify({min: -10, max: 18, rule: 'in'})}, {exterior: undefined}),
      ],
    },
  ),
  automation(
    14,
    'Sensor gone',
    'smart_mode_device',
    [reported(device('gone', 'Cellar sensor', 'door'), {opendoormagnetic: ''})],
    [lampOff],
    {sceneStatus: 'invalid'},
  ),
  automation(15, 'Needs settings', 'smart_mode_location', [reported(backDoor, {opendoormagnetic: ''})], [], {
    enable: false,
  }),
]
