import {expect, test} from 'vitest'
import {getAlertFilterTarget, getDailySummaryTarget, getSharingTarget} from './hostTargets'

const device = {deviceId: 'camera', channelId: '0', productId: ''}
const noon = new Date(2026, 2, 9, 12).getTime()
const noFlags = {opensAgentReport: false, dailyQuickLook: false, supportsQuickLook: false, supportsNewDates: false}

test.each([
  [
    "the agent's report if the camera has an agent",
    {...noFlags, opensAgentReport: true, dailyQuickLook: true, supportsQuickLook: true},
    'toSecurityReport',
  ],
  [
    'the quick look if the host app has it',
    {...noFlags, dailyQuickLook: true, supportsQuickLook: true},
    'toAiDailyQuickLook',
  ],
  ['the daily events in other host apps', {...noFlags, dailyQuickLook: true, supportsNewDates: true}, 'toDailyEvent'],
])('target of the image of the day: %s', (_case, flags, page) => {
  expect(getDailySummaryTarget(device, flags, noon)).toMatchObject({
    host: `message/${page}`,
    params: {...device, queryDateString: '2026-03-09'},
  })
})

test('passes the date without dashes to old host apps', () => {
  expect(getDailySummaryTarget(device, noFlags, noon)).toMatchObject({params: {queryDateString: '20260309'}})
})

test("opens the alert filter's own page only if the filter is on", () => {
  expect(getAlertFilterTarget(device, 'on')).toMatchObject({
    host: 'common/openNativeContainer',
    params: {param: {playType: 2}},
  })
  expect(getAlertFilterTarget(device, 'off')).toEqual({route: 'vipStrategySetting', params: device})
})

test('passes the same string to the sharing page in two parameters', () => {
  const text = '{"deviceId":"camera","channelId":"0","productId":"","enter_from":""}'
  expect(getSharingTarget(device, '')).toMatchObject({params: {mn: 'ShareList', ext: text, extendParam: text}})
})
