/*
 * Prepares a launch, starts the requests for the first screen and watches the app state until
 * their results arrive.
 */
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {setShopSettings} from '@app/workbench/host/payment/shopSettings'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {readApp} from '../core/appModel'
import {fetchScreenSettings} from './fetchScreenSettings'
import {prepare} from './prepare'

async function start(component: string, params = {}) {
  await prepare({component, props: {enter_from: 'home'}, params})
  // Returns nothing to wait for, so the tests poll the state instead.
  fetchScreenSettings({params: {enter_from: 'home'}})
}

test('loads the discount on free plans', async () => {
  const phone = await signIn()
  await setShopSettings(phone, {promotion: true})
  await start('vipStrategyFreeStrategy', sampleCameras.withTrials)
  await expect.poll(() => readApp().showFreeStrategyPromotion).toBe(true)
})

test('shows gift cards on iOS once the server has allowed them', async () => {
  await signIn()
  await start('vipStrategyGoods')
  // The request is still pending here, which shows that gift cards aren't enabled before the
  // server answers.
  expect(readApp().enabledPointCard).toBeUndefined()
  await expect.poll(() => readApp().enabledPointCard).toBe(true)
})
