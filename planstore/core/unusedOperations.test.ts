import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {unusedOperations} from './unusedOperations'

test.each([
  ['no launch parameters', undefined, '{}'],
  ['launch parameters', {from: 'a&b'}, '{"from":"a&b"}'],
])('encodes %s for the shop', async (_case, launch, json) => {
  const phone = simulatePhone()
  await unusedOperations.goShopIndex(launch)
  expect(phone.calls('common/startModule')).toMatchObject([
    {text: `common/startModule?moduleKey=shop-unpack&moduleName=shop&extendParam=${encodeURIComponent(json)}`},
  ])
})

test('sends cameras as JSON for live view', async () => {
  const phone = simulatePhone()
  await unusedOperations.openPlayLive([sampleCameras.frontDoor])
  const json = JSON.stringify([sampleCameras.frontDoor])
  expect(phone.calls('media/playLive')).toMatchObject([{text: `media/playLive?channels=${json}`}])
})
