import {Toast} from '@app/kits/scene/appKit'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {lostRequest} from '@app/workbench/cloud/responses'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {pressButton} from '@app/workbench/test/pressButton'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {skipThrottle} from '@app/workbench/test/skipThrottle'
import {pressBack} from '@app/workbench/web/BackHandler'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {SceneRoot} from '../app/plugin'
// Preload the screen so that it opens before the tests time out.
import './ActionConfig'

const GET_DEVICES = 'iot.smart.GetArmedDeviceList'
const UPDATE_HOME_MODE = 'iot.smart.UpdateArmed'

/** Scene that arms the sample home. */
const armedScene = {familyId: familyIds.mapleStreet, sceneId: 21}

beforeEach(skipThrottle)
afterEach(() => {
  vi.useRealTimers()
  Toast.remove()
})

/**
 * Opens the screen for creating a home mode, which preselects up to 64 devices, the maximum. The sample home already
 * has a home mode, so the server refuses to create another.
 */
const openNewHomeMode = () => openComponent(SceneRoot, 'ActionConfig', {createType: 'create'})
const openArmedMode = () => openComponent(SceneRoot, 'ActionConfig', {sceneId: armedScene.sceneId})
const tapCheckbox = async (name: string) => fireEvent.click(await screen.findByRole('checkbox', {name}))

test("keeps both a camera added by someone else and the user's own unsaved changes", async () => {
  const phone = simulatePhone()
  openArmedMode()
  await screen.findByRole('checkbox', {name: 'Front door camera', checked: true})
  await tapCheckbox('Front door camera')

  const {frontDoor, hallway} = sampleCameras
  await phone.callCloud(UPDATE_HOME_MODE, {...armedScene, selectedDevices: [frontDoor, hallway]})
  // The first refetch fails and is retried.
  await phone.cloud({nextAnswers: {'iot.smart.GetArmed': lostRequest}})
  leaveAndReturn('ActionConfig')
  // The user can go on while the devices are refetched.
  expect(screen.queryByRole('progressbar')).toBeNull()
  await screen.findByRole('checkbox', {name: 'Hallway camera', checked: true})

  await pressButton('Save')
  await waitFor(() => expect(phone.requests(UPDATE_HOME_MODE)).toHaveLength(1))
  const selectedDevices = [{deviceId: hallway.deviceId}]
  expect(phone.requests(UPDATE_HOME_MODE)).toMatchObject([{data: {selectedDevices}}])
})

test('stops loading devices when the server repeats a page', async () => {
  const phone = simulatePhone()
  const page = {devices: [{productId: 'p', deviceId: 'd', name: 'Attic'}], hasMore: true, position: 'again'}
  await phone.cloud({answers: {[GET_DEVICES]: page}})
  openArmedMode()
  await screen.findByText('Attic')
  expect(phone.requests(GET_DEVICES)).toMatchObject([{data: {position: ''}}, {data: {position: 'again'}}])
})

test('collapses the list of cameras', async () => {
  simulatePhone()
  openArmedMode()
  await screen.findByRole('checkbox', {name: 'Front door camera'})
  await pressButton(/Arm Camera/)
  expect(screen.queryByRole('checkbox', {name: 'Front door camera'})).toBeNull()
  screen.getByRole('checkbox', {name: 'Gateway'})
})

test('with 64 cameras selected, adds a gateway only after a camera is deselected', async () => {
  const phone = simulatePhone()
  const cameras = Array.from({length: 64}, (_, index) => ({
    deviceId: `${index}`,
    name: `Camera ${index}`,
    armedDeviceType: 'camera',
  }))
  const gateway = {deviceId: 'hub', name: 'Hub', armedDeviceType: 'gateway'}
  await phone.cloud({answers: {[GET_DEVICES]: {devices: [...cameras, gateway]}}})
  openNewHomeMode()
  const toggleCameraList = () => pressButton(/Camera.*selected/)
  // The list only renders its first rows, so collapse the cameras to reach the gateway.
  await toggleCameraList()
  await tapCheckbox('Hub')
  await screen.findByText('Too many devices added')
  await toggleCameraList()
  await tapCheckbox('Camera 0')
  await toggleCameraList()
  await tapCheckbox('Hub')
  await screen.findByRole('checkbox', {name: 'Hub', checked: true})
})

test('closes the screen if someone else has already created the home mode', async () => {
  const phone = simulatePhone()
  openNewHomeMode()
  await pressButton('Done')
  await screen.findByText('Failed to set up because the functions are enabled already.')
  await waitFor(() => expect(phone.calls('rn/exitApp')).toHaveLength(1))
})

test('tells other views to refresh if someone else has already created the home mode', async () => {
  const phone = simulatePhone()
  openNewHomeMode()
  await pressButton('Done')
  await waitFor(() => expect(phone.calls('rn/notice')).toMatchObject([{params: {data: {messageType: 'refreshView'}}}]))
})

test('closes the guide for the first home mode and the screen when the user presses Back', async () => {
  const phone = simulatePhone()
  // Let the server accept the home mode, although the home already has one.
  await phone.cloud({answers: {'iot.smart.CreateArmed': {}}})
  openNewHomeMode()
  await pressButton('Done')
  await screen.findByText('Tap the hand icon to perform and switch armed/disarmed automations.')
  expect(phone.calls('rn/exitApp')).toEqual([])
  act(() => void pressBack())
  await waitFor(() => expect(phone.calls('rn/exitApp')).toHaveLength(1))
})
