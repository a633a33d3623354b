import {expect, test} from 'vitest'
import {getAlertFilterTarget, getDailySummaryTarget, getSharingTarget} from './hostTargets'

const device = {deviceId: 'camera', channelId: '0', productId: ''}
const noon = new Date(2026, 2, 9, 12).getTime()
const noFlags = {opensAgentReport: false, dailyQuickLook: false, supportsQuickLook: false, supportsNewDates: false}

test.each([
  [
    "the agent's report if the camera has an agent",
    {flags: {opensAgentReport: true, dailyQuickLook: true, supportsQuickLook: true}, page: 'toSecurityReport'},
  ],
  [
    "the quick look if the camera's plan and the host app have it",
    {flags: {dailyQuickLook: true, supportsQuickLook: true}, page: 'toAiDailyQuickLook'},
  ],
  [
    'the daily events if the host app lacks the quick look',
    {flags: {dailyQuickLook: true, supportsNewDates: true}, page: 'toDailyEvent'},
  ],
])('the image of the day opens %s', (_case, {flags, page}) => {
  expect(getDailySummaryTarget(device, {...noFlags, ...flags}, noon)).toMatchObject({
    host: `message/${page}`,
    params: {...device, queryDateString: '2026-03-09'},
  })
})

test('passes the date without dashes to old host apps', () => {
  expect(getDailySummaryTarget(device, noFlags, noon)).toMatchObject({params: {queryDateString: '20260309'}})
})

test("opens the host's video page for an alert filter that is on", () => {
  const videoOfAlerts = {param: {playType: 2}}
  expect(getAlertFilterTarget(device, 'on')).toMatchObject({
    host: 'common/openNativeContainer',
    params: videoOfAlerts,
  })
})

test("opens the camera's settings for an alert filter that is off", () => {
  expect(getAlertFilterTarget(device, 'off')).toEqual({route: 'vipStrategySetting', params: device})
})

test('passes the same string to the sharing page in two parameters', () => {
  const sharedCamera = '{"deviceId":"camera","channelId":"0","productId":"","enter_from":""}'
  expect(getSharingTarget(device, '')).toMatchObject({params: {ext: sharedCamera, extendParam: sharedCamera}})
})
