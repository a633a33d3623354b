import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {lostRequest} from '@app/workbench/cloud/responses'
import {signIn} from '@app/workbench/test/signIn'
import {act, renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {checkUpgradeForIOS} from '../../common/landing/checkUpgradeForIOS'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {parseRouteDevices, useSelectedDevices} from './useSelectedDevices'

test.each([
  [
    'returns the cameras of a list',
    {
      params: {deviceList: [{deviceId: 'two lenses', channels: [{}, {}]}, null, {deviceId: 'one lens'}]},
      expected: [{deviceId: 'two lenses', channels: [{}, {}]}, {deviceId: 'one lens'}],
    },
  ],
  ['returns a single camera that is given by its ID', {params: {deviceId: 'camera'}, expected: [{deviceId: 'camera'}]}],
  ['returns no cameras if the screen was opened without any', {params: {}, expected: []}],
])('%s', (_case, {params, expected}) => {
  expect(parseRouteDevices(params)).toMatchObject(expected)
})

const camera = sampleCameras.withMemoryCard
const detailedCamera = {...camera, sdcardStatus: 'normal'}

test("returns the camera at once, and adds the server's data later", async () => {
  await signIn()
  const {result} = renderHook(() => useSelectedDevices(camera))
  expect(result.current.devices).toMatchObject([{...camera, sdcardStatus: undefined}])
  await waitFor(() => expect(result.current.devices).toMatchObject([detailedCamera]))
})

const FETCH_DETAILS = 'vas.protect.GetDeviceInfoListNeutral'

/** Renders the hook, which sends the first request, and returns its function that waits for the camera's data. */
function renderFetchDetails() {
  const {result} = renderHook(() => useSelectedDevices(camera))
  return () => act(() => result.current.fetchDetails())
}

test("fetches a camera's data only once", async () => {
  const phone = await signIn()
  const fetchDetails = renderFetchDetails()
  expect(await fetchDetails()).toMatchObject([detailedCamera])
  expect(await fetchDetails()).toMatchObject([detailedCamera])
  expect(phone.requests(FETCH_DETAILS)).toHaveLength(1)
})

test("fetches a camera's data again if the first request was lost", async () => {
  const phone = await signIn()
  phone.cloud({nextAnswers: {[FETCH_DETAILS]: lostRequest}})
  const fetchDetails = renderFetchDetails()
  expect(await fetchDetails(), 'without data').toMatchObject([{...camera, sdcardStatus: undefined}])
  expect(await fetchDetails()).toMatchObject([detailedCamera])
})

test('returns a camera for which an App Store plan is upgraded by all of its lenses', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  const {result} = renderHook(() => useSelectedDevices(sampleCameras.withTwoLenses))
  const deviceList = await act(() => result.current.fetchDetails())
  const upgradeCheck = await checkUpgradeForIOS({deviceList, level: 'Basic'})
  expect(upgradeCheck).toMatchObject({needUpgrade: true, upgradeInfo: {places: 1 + 2}})
})
