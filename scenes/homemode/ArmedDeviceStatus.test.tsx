import {Toast} from '@app/kits/scene/appKit'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {lostRequest} from '@app/workbench/cloud/responses'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, expect, test} from 'vitest'
import {SceneRoot} from '../app/plugin'
// Preload the screen so that it opens before the tests time out.
import './ArmedDeviceStatus'

const GET_STATES = 'iot.smart.PageGetArmedDeviceStatusList'
/** Camera that isn't part of the home mode, so the server refuses to arm it. */
const EXCLUDED_CAMERA = 'Hallway camera'

afterEach(() => Toast.remove())

const openDevices = () => openComponent(SceneRoot, 'ArmedDeviceStatus')

test("keeps a device's state when the server refuses to change it", async () => {
  simulatePhone()
  openDevices()
  fireEvent.click(await screen.findByRole('switch', {name: EXCLUDED_CAMERA}))
  await screen.findByText("This device can't be armed or disarmed.")
  screen.getByRole('switch', {name: EXCLUDED_CAMERA, checked: false})
})

test('keeps the other devices usable while checking whether a refused change was made', async () => {
  const phone = simulatePhone()
  openDevices()
  const cameraSwitch = await screen.findByRole('switch', {name: EXCLUDED_CAMERA})
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  const earlierRequests = phone.requests(GET_STATES)
  await phone.cloud({delayMs: 200})
  fireEvent.click(cameraSwitch)
  await waitFor(() => expect(phone.requests(GET_STATES)).toHaveLength(earlierRequests.length + 1))
  // Only the spinner that replaces the switch.
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)
})

test('shows on return that someone else has disarmed the home, even if the first request fails', async () => {
  const phone = simulatePhone()
  openDevices()
  await screen.findByRole('switch', {name: 'Front door camera', checked: true})
  // Both home modes have the type "armed". The ID is that of "Disarm".
  const disarmMode = {familyId: familyIds.mapleStreet, sceneId: 22, sceneType: 'armed'}
  await phone.callCloud('iot.smart.TriggerScene', disarmMode)
  await phone.cloud({nextAnswers: {[GET_STATES]: lostRequest}})
  leaveAndReturn('ArmedDeviceStatus')
  await screen.findByRole('switch', {name: 'Front door camera', checked: false})
})

test('stops loading devices when the server repeats a page', async () => {
  const phone = simulatePhone()
  const page = {devices: [{productId: 'p', deviceId: 'd', name: 'Attic'}], hasMore: true, transferStr: 'again'}
  await phone.cloud({answers: {[GET_STATES]: page}})
  openDevices()
  await waitFor(() => expect(phone.requests(GET_STATES)).toHaveLength(2))
  await screen.findByText('Attic')
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
  expect(phone.requests(GET_STATES)).toMatchObject([{data: {transferStr: ''}}, {data: {transferStr: 'again'}}])
})
