import {backDoorSensor, climateSensor} from '@app/workbench/cloud/household/devices'
import {createDeviceCondition} from '@app/workbench/cloud/scenes/data/scenes'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {pressBack} from '@app/workbench/web/BackHandler'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../../app/plugin'
// Import these lazily loaded screens up front, so that they open before a test times out.
import '../page/EditScene'
import '../../weather/Weather'
import './SelectMuilteRange'
import './ValidityScope'

/** Codes of device states. */
const TEMPERATURE = '16000'
const HUMIDITY = '16100'
const DOOR = '16300'
const ALARM = 'alarm'

const humidityCondition = createDeviceCondition(climateSensor, {[HUMIDITY]: '{"rule":"<","value":30}'})
const doorCondition = createDeviceCondition(backDoorSensor, {[DOOR]: '0'})

/** Opens the status conditions of an automation. */
async function openScope(statusConditionList: object[]) {
  const phone = simulatePhone()
  const conditionList = [{entityType: 'GEOINTO', properties: {address: 'Office', latitude: 1, longitude: 1}}]
  openComponent(SceneRoot, 'EditScene', {selectedSceneInfo: {smartType: 'auto', conditionList, statusConditionList}})
  fireEvent.click(await screen.findByText('Validity Scope'))
  await screen.findByText('Add Status')
  return phone
}
type Phone = Awaited<ReturnType<typeof openScope>>

const press = (name: string) => fireEvent.click(screen.getAllByText(name).at(-1) ?? expect.fail(name))

/** Waits until the editor has received a condition with exactly these properties. */
const waitForSentProperties = (phone: Phone, properties: object) =>
  waitFor(() => {
    const [message] = phone.calls('rn/notice')
    expect(message).toHaveProperty('params.data.conditionInfo.properties', properties)
  })

test("changes a condition's rule without moving the condition in the list", async () => {
  await openScope([humidityCondition, doorCondition])
  press('Humidity:<30%')
  expect((await screen.findByRole('radio', {checked: true})).textContent).toBe('Below the set point')
  // For humidity, this rule starts with a range from 65% to 90%.
  press('Within the set range')
  press('OK')
  await screen.findByText('Humidity:65%-90%')
  expect(screen.getAllByText(/^(Back door|Living room)/).map(({textContent}) => textContent)).toEqual([
    'Living room sensor',
    'Back door sensor',
  ])
})

test('adds a weather condition', async () => {
  const phone = await openScope([doorCondition])
  press('Add Status')
  await screen.findByText('Climate Conditions')
  press('Climate Conditions')
  await screen.findByText('Weather Changes')
  // Do what the weather screens do on OK: send the condition, then go back.
  const weatherData = {type: 2, showtitle: 'Temperature', showcontent: '<5°C', cond: '{"low":5}', icon: ''}
  phone.send('smartScene', {messageType: 'selectWeatherScopeScope', weatherData})
  act(() => void pressBack())
  await screen.findByText('<5°C')
  await screen.findByText('(2/5)')
})

/** Deletes the conditions one by one, without waiting in between. */
async function deleteAllConditions() {
  press('Edit')
  await screen.findByText('Edit Validity Scope')
  for (const row of screen.getAllByRole('checkbox')) {
    fireEvent.click(row)
    press('Delete')
  }
  fireEvent.click(screen.getAllByLabelText('OK').at(-1) ?? expect.fail('There is no OK'))
  await screen.findByText('(0/5)')
}

test('deletes conditions in quick succession', async () => {
  await openScope([doorCondition, humidityCondition])
  await deleteAllConditions()
})

test('returns an empty list to the editor after all conditions have been deleted', async () => {
  await openScope([doorCondition])
  await deleteAllConditions()
  press('OK')
  await screen.findByText('Not Set')
})

test('replaces the selected state when the user taps the same state of another zone', async () => {
  const inZone1 = `${DOOR}|1`
  const inZone2 = `${DOOR}|2`
  const phone = await openScope([createDeviceCondition(backDoorSensor, {[inZone1]: ''})])
  const item = [
    {statusCond: inZone1, title: 'Zone 1'},
    {statusCond: inZone2, title: 'Zone 2'},
  ]
  await phone.cloud({answers: {'iot.smart.GetDeviceStatusCond': {item}}})
  press('Back door sensor')
  await screen.findByText('Zone 2')
  press('Zone 2')
  press('OK')
  await waitForSentProperties(phone, {[inZone2]: ''})
})

test('replaces a temperature whose range was never set when the user selects another state', async () => {
  const phone = await openScope([doorCondition])
  const item = [
    {statusCond: TEMPERATURE, title: 'Warmth'},
    {statusCond: ALARM, dataDefinition: [{enumeration: '1', title: 'Alarm is on'}]},
  ]
  await phone.cloud({answers: {'iot.smart.GetDeviceStatusCond': {item}}})
  press('Back door sensor')
  await screen.findByText('Warmth')
  // A state without options replaces everything selected before, here the state of the door.
  press('Warmth')
  press('Alarm is on')
  press('OK')
  await waitForSentProperties(phone, {[ALARM]: '1'})
})
