import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {button, visitHostPage} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test('the introduction hides "Subscribe" once the camera has a plan that renews', async () => {
  const phone = await openPhone()
  const introduction = await phone.open('planstore', 'vipStrategyServiceIntroduce', sampleCameras.withoutPlan)
  await button(introduction, 'Subscribe').waitFor()
  const renewingPlan = {renewFlag: true}
  await phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': {strategyList: [renewingPlan]}}})
  // When the user returns from another page, the introduction refetches the camera's plans.
  await visitHostPage(phone.page)
  await button(introduction, 'Subscribe').waitFor({state: 'detached'})
})

test('"Subscribe" stays in place when the button for gift cards appears', async () => {
  const phone = await openPhone()
  const allowGiftCards = await phone.holdRequests('vas.pointcard.GetShieldState')
  const introduction = await phone.open('planstore', 'vipStrategyServiceIntroduce')
  const place = await button(introduction, 'Subscribe').boundingBox()
  allowGiftCards()
  await expect.poll(() => button(introduction, 'Gift Card').isEnabled()).toBe(true)
  expect(await button(introduction, 'Subscribe').boundingBox()).toEqual(place)
})
