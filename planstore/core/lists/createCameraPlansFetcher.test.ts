import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {createCameraPlansFetcher} from './createCameraPlansFetcher'

const METHOD = 'vas.protect.UserStrategyPageList'
const fetchFirstPage = () => createCameraPlansFetcher(sampleCameras.withTwoLenses)({rows: 0, pages: 0})

test('lists only plans with room for all lenses of a camera', async () => {
  const withRoomForThree = {id: 1, allowDeviceNum: 4, bindDeviceNum: 1}
  const withRoomForTwo = {id: 2, allowDeviceNum: 4, bindDeviceNum: 2}
  const withRoomForOne = {id: 3, allowDeviceNum: 4, bindDeviceNum: 3}
  // `virtualCamera` counts each lens, so this plan has room for only one more.
  const withThreeLensesOfTwoCameras = {id: 4, allowDeviceNum: 4, bindDeviceNum: 2, virtualCamera: 3}
  const items = [withRoomForThree, null, withThreeLensesOfTwoCameras, withRoomForOne, withRoomForTwo]
  const cameraWithTwoLenses = {multiView: '2'}
  const phone = await signIn()
  phone.cloud({answers: {[METHOD]: {items, deviceInfo: cameraWithTwoLenses, hasNext: false}}})
  const {items: plans} = await fetchFirstPage()
  expect(plans.map(({id}) => id)).toEqual([withRoomForThree.id, withRoomForTwo.id])
})

test('asks only for plans that suit a camera with several lenses', async () => {
  const phone = await signIn()
  await fetchFirstPage()
  expect(phone.requests(METHOD)[0]?.data).toMatchObject({isMultiCamera: 'true', filterByGoods: true, limit: 20})
})
