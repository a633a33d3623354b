import {expect, test} from 'vitest'
import {dayTarget, filterTarget, sharingTarget} from './hostTargets'

const device = {deviceId: 'd1', channelId: '0', productId: ''}
const noon = new Date(2026, 2, 9, 12).getTime()
const none = {opensAgentReport: false, dailyQuickLook: false, supportsQuickLook: false, supportsNewDates: false}

test.each([
  ['an agent', {...none, opensAgentReport: true, dailyQuickLook: true, supportsQuickLook: true}, 'toSecurityReport'],
  ['the quick look', {...none, dailyQuickLook: true, supportsQuickLook: true}, 'toAiDailyQuickLook'],
  ['an app without it', {...none, dailyQuickLook: true, supportsNewDates: true}, 'toDailyEvent'],
])('the picture of the day, %s', (_case, flags, page) => {
  expect(dayTarget(device, flags, noon)).toMatchObject({
    host: `message/${page}`,
    params: {...device, queryDateString: '2026-03-09'},
  })
})

test('old apps write the day without dashes', () => {
  expect(dayTarget(device, none, noon)).toMatchObject({params: {queryDateString: '20260309'}})
})

test('an alert filter that is on has a page of its own', () => {
  expect(filterTarget(device, 'on')).toMatchObject({host: 'common/openNativeContainer', params: {param: {playType: 2}}})
  expect(filterTarget(device, 'off')).toEqual({route: 'vipStrategySetting', params: device})
})

test('the page for sharing gets the same text twice', () => {
  const text = '{"deviceId":"d1","channelId":"0","productId":"","enter_from":""}'
  expect(sharingTarget(device, '')).toMatchObject({params: {mn: 'ShareList', ext: text, extendParam: text}})
})
