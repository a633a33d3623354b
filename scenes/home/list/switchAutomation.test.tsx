import {Toast} from '@app/kits/scene/appKit'
import {refusal} from '@app/workbench/cloud/responses'
import {openMyScenes, openSampleScenes} from '@app/workbench/test/openHomeScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'

const FETCH_SCENES = 'iot.smart.GetMixtureHomeList'
const SWITCH = 'iot.smart.SwitchAutomation'

/** Error code for enabling an automation without actions. */
const NOTHING_TO_RUN = 13034

beforeEach(() => {
  localStorage.clear()
  Toast.remove()
})

const findSwitch = (name: string) => screen.findByRole<HTMLInputElement>('switch', {name})

test.each<[string, object]>([
  ['rejects the change', {result: 'false'}],
  ['says that the automation has nothing to run', refusal(NOTHING_TO_RUN)],
])('reverts a switch if the server %s', async (_case, answer) => {
  const {phone} = await openSampleScenes()
  await phone.cloud({answers: {[SWITCH]: answer}})
  const personAtDoor = await findSwitch('Person at door')
  fireEvent.click(personAtDoor)
  expect(personAtDoor.checked).toBe(false)
  await waitFor(() => expect(personAtDoor.checked).toBe(true))
})

test('shows an error if the server rejects a switch', async () => {
  const {phone} = await openSampleScenes()
  await phone.cloud({answers: {[SWITCH]: {result: 'false'}}})
  fireEvent.click(await findSwitch('Person at door'))
  await screen.findByText('Failed to disable the scene. Please try again.')
})

test("opens the editor with the automation's actions, even if the server says that there are none", async () => {
  const {phone} = await openSampleScenes()
  await phone.cloud({nextAnswers: {[SWITCH]: refusal(NOTHING_TO_RUN)}})
  fireEvent.click(await findSwitch('Person at door'))
  fireEvent.click(await screen.findByText('Settings'))
  // The automation still has its only action.
  expect(phone.calls('common/startModule')).toMatchObject([
    {params: {ext: {selectedSceneInfo: {name: 'Person at door', actionList: [{}]}}}},
  ])
  // The dialog has already told the user what is wrong.
  expect(screen.queryByText('Failed to disable the scene. Please try again.')).toBeNull()
})

const createSchedule = (cron: string) => ({entityType: 'TIMING', properties: {cron}})
const pastDate = createSchedule('0 0 7 1 6 ? 2020')
const personAtDoor = {entityType: 'DEVICE'}

test.each([
  ['its only date has passed', {conditionList: [pastDate]}],
  ['it also needs a date that has passed', {conditionList: [pastDate, personAtDoor], matchType: 'ALL'}],
])('refuses to enable an automation if %s', async (_case, automation) => {
  const phone = await enableAutomation(automation)
  await screen.findByText('The selected time has expired')
  expect(phone.requests(SWITCH)).toEqual([])
})

test.each([
  ['a device can start it instead of a past date', {conditionList: [pastDate, personAtDoor], matchType: 'ANY'}],
  ['it runs each month', {conditionList: [createSchedule('0 0 7 1 * ?')]}],
  ['it runs twice on a future date', {conditionList: [createSchedule('0 0 7,19 1 6 ? 2099')]}],
])('enables an automation if %s', async (_case, automation) => {
  const phone = await enableAutomation(automation)
  await screen.findByText('Scene enabled')
  expect(phone.requests(SWITCH)).toHaveLength(1)
})

async function enableAutomation(fields: object) {
  const phone = simulatePhone()
  const autoList = [{id: 31, name: 'Automation', ...fields}]
  await phone.cloud({answers: {[FETCH_SCENES]: {autoList}, [SWITCH]: {result: true}}})
  openMyScenes()
  fireEvent.click(await findSwitch('Automation'))
  return phone
}
