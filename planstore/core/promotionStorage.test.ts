import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {benefitPopupTimes, promotionPageCache} from './promotionStorage'

test("loses no data in concurrent writes and keeps fields that aren't passed", async () => {
  localStorage.setItem('AddService_protect-rn_businessUi', JSON.stringify({offset: 5, activityStore: 'broken'}))
  await Promise.all([
    promotionPageCache.write('spring', {modeItemList: [1]}, 60_000),
    benefitPopupTimes.write('u1', {popIntervalTime: 2, popIntervalTimeUnit: 'day'}),
    promotionPageCache.write(7, {}, 1),
    benefitPopupTimes.write('u1', {popTime: 9}),
    promotionPageCache.write('spring', {modeItemList: [2]}, 60_000),
  ])
  expect(await promotionPageCache.read('spring')).toMatchObject({data: {modeItemList: [2]}, activeRemainTime: 60_000})
  expect(await promotionPageCache.read('7')).toBeUndefined()
  expect(await benefitPopupTimes.read('u1')).toMatchObject({popInfo: {popIntervalTime: 2, popTime: 9}})
  expect(JSON.parse(localStorage.getItem('AddService_protect-rn_businessUi') ?? '')).toMatchObject({offset: 5})
})

test('hides cached promotion prices from the next user', async () => {
  await signIn()
  await promotionPageCache.write('spring', {modeItemList: [1]}, 60_000)
  expect(await promotionPageCache.read('spring')).toMatchObject({data: {modeItemList: [1]}})
  // Each simulated phone has a different user.
  await signIn()
  expect(await promotionPageCache.read('spring')).toBeUndefined()
})
