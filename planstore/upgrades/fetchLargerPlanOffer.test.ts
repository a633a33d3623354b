import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, onTestFinished, test} from 'vitest'
import {appStoreState} from '../core/appStore/appStoreState'
import {fetchLargerPlanOffer} from './fetchLargerPlanOffer'

/**
 * Fetches the offer to add channel "2" of a device to a plan that covers its channels "1" and "3". Returns the channels
 * that the larger plan would cover.
 */
async function fetchCoveredChannels({isMultiCamera}: {isMultiCamera: boolean}) {
  simulatePhone({system: 'android'})
  const {deviceId, productId} = sampleCameras.recorder
  const buildCamera = (channelId: string) => ({deviceId, productId, channelId, isMultiCamera: String(isMultiCamera)})
  const offer = await fetchLargerPlanOffer({
    device: {deviceId, productId, channelId: '2'},
    prefetchedOffer: {
      originalStrategy: {id: samplePlans.paidByPaypal.id},
      upgradeGoods: [{id: 1, serviceTime: 1, salePrice: 1}],
      deviceList: [buildCamera('1'), buildCamera('3')],
    },
  })
  return offer?.devices.map(({channelId}) => channelId)
}

test("lists a recorder's cameras separately, the added one last", async () => {
  expect(await fetchCoveredChannels({isMultiCamera: false})).toEqual(['1', '3', '2'])
})

test('lists the lenses of a multi-lens camera as one entry', async () => {
  const ALL_LENSES = '0'
  expect(await fetchCoveredChannels({isMultiCamera: true})).toEqual([ALL_LENSES])
})

test('upgrades the plan that the server suggests, even if the screen was opened for another one', async () => {
  simulatePhone({system: 'android'})
  const offer = await fetchLargerPlanOffer({
    device: sampleCameras.addableByUpgrade,
    strategyId: samplePlans.paidByCard.id,
  })
  expect(offer?.current.id).toBe(samplePlans.paidByPaypal.id)
})

test('extends the App Store plan if the App Store became available after the offer was fetched', async () => {
  simulatePhone({system: 'ios'})
  onTestFinished(() => appStoreState.update({appleFlag: 0}))
  const offer = await fetchLargerPlanOffer({
    device: sampleCameras.addableByUpgrade,
    prefetchedOffer: {
      originalStrategy: {id: samplePlans.paidByPaypal.id},
      upgradeGoods: [{id: 1, serviceTime: 1, salePrice: 1}],
    },
  })
  expect(offer).toMatchObject({inAppStore: true, current: {id: samplePlans.plusInAppStore.id}})
})
