import {Toast} from '@app/kits/scene/appKit'
import {getToasts} from '@app/ui/toastMessages'
import {refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test} from 'vitest'
import {openRecording} from './openRecording'

const PLAY = 'media/gotoSingleRecordPage'
/** Identifies the only recording on the simulated server. */
const token = 'recording-1'

beforeEach(() => Toast.remove())

/** Opens a camera's recording, as a tap on its link does. */
function open(camera: string, isWanted: () => boolean = () => true) {
  const action = {entityType: 'DEVICE', entityId: camera, exterior: [], cmdProperties: []}
  return openRecording({action, token, isWanted, setLoading() {}})
}

test('ignores a tap on another recording while the user is waiting for the first', async () => {
  const phone = simulatePhone()
  const first = open('door')
  await open('garden')
  await first
  expect(phone.calls(PLAY)).toMatchObject([{params: {deviceId: 'door'}}])
})

test('opens another recording after the user has left the screen of the first', async () => {
  const phone = simulatePhone()
  let isOnScreen = true
  const first = open('door', () => isOnScreen)
  isOnScreen = false
  await open('garden')
  await first
  expect(phone.calls(PLAY)).toMatchObject([{params: {deviceId: 'garden'}}])
})

test.each([
  ['an error if the lookup fails', {isOnScreen: true, toasts: 1}],
  ['no error if the lookup fails after the user has left', {isOnScreen: false, toasts: 0}],
])('shows %s', async (_case, {isOnScreen, toasts}) => {
  const phone = simulatePhone()
  await phone.cloud({answers: {'iot.smart.GetRecordListByToken': refusal()}})
  await open('door', () => isOnScreen)
  expect(getToasts()).toHaveLength(toasts)
})
