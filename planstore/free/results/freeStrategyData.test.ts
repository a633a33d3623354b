import {expect, test} from 'vitest'
import {ofDevice, readBoundRows, readFreePlan} from './freeStrategyData'

const DAY = 86_400

test.each([
  ['alone', {serviceTime: 31 * DAY, onlyFeeStrategyDays: 7}, {remaindDays: 7, hasBindGoods: false}],
  [
    'with a plan that follows',
    {serviceTime: 31 * DAY, hasBindGoods: 1, bindGoodsData: {id: 5, specJson: '{"level":"Plus"}'}},
    {remaindDays: 31, bindGoodsData: {id: 5, level: 'Plus'}},
  ],
  ['with a description that nobody can read', {serviceTime: DAY, hasBindGoods: 1, bindGoodsData: {specJson: '{'}}, {}],
])('a free plan %s', (_case, answer, plan) => expect(readFreePlan(answer, 'Free')).toMatchObject(plan))

test('without a length there is no free plan', () => expect(readFreePlan({level: 'basic'}, 'Free')).toBeUndefined())

test('each lens and access point has a row, named after its camera', () => {
  const channel = {channelId: '3', channelName: 'Door', expireDesc: '0', importDesc: '12'}
  const deviceList = [
    null,
    {deviceId: 'a', name: 'One', channelNum: 1, channelList: [channel]},
    {deviceId: 'b', name: 'Many', channelNum: '1', channelList: [channel, null]},
    {deviceId: 'c', name: 'Hub', channelNum: 2, apList: [{apId: '7', channelName: 'Bell', apModelPic: 'bell.png'}]},
    {deviceId: 'd', name: 'Nothing of its own'},
  ]
  expect(readBoundRows({deviceList})).toMatchObject([
    {key: 'a_3', name: 'One', remainDays: 12, isMultiple: false},
    {key: 'b_3', name: 'Many-Door', isMultiple: true},
    {key: 'c_7', name: 'Hub-Bell', deviceModelPic: 'bell.png'},
  ])
})

test('a camera is shared when its owner is somebody else', () => {
  const status = {
    deviceInfo: {deviceOwnerId: 7, deviceName: 'Door'},
    strategyList: [{remaindDays: 3}, {remaindDays: 4}],
  }
  expect(ofDevice(status, '7')).toMatchObject({isShare: false, channelName: 'Door', remainDays: 7})
  expect(ofDevice(status, '8')).toMatchObject({isShare: true})
})
