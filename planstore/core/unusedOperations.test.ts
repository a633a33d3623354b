import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {unusedOperations} from './unusedOperations'

test('encodes parameters as the host expects', async () => {
  const phone = simulatePhone()
  await unusedOperations.goShopIndex()
  await unusedOperations.goShopIndex({from: 'a&b'})
  await unusedOperations.openPlayLive([{deviceId: 'camera', channelId: '0'}])
  expect(phone.calls().map(({text}) => text)).toEqual([
    'common/startModule?moduleKey=shop-unpack&moduleName=shop&extendParam=%7B%7D',
    'common/startModule?moduleKey=shop-unpack&moduleName=shop&extendParam=%7B%22from%22%3A%22a%26b%22%7D',
    'media/playLive?channels=[{"deviceId":"camera","channelId":"0"}]',
  ])
})
