import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {pressBack} from '@app/workbench/web/BackHandler'
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../../app/plugin'
// Import these lazily loaded screens up front, so that they open before a test times out.
import '../page/EditScene'
import '../../weather/Weather'
import './SelectMuilteRange'
import './ValidityScope'

const climate = {entityType: 'DEVICE', entityId: 'd3', entityName: 'Living room sensor', productId: 'climate'}
const humidityCondition = {...climate, properties: {16100: '{"rule":"<","value":30}'}}
const doorCondition = {entityType: 'DEVICE', entityId: 'd4', entityName: 'Back door sensor', properties: {16300: '0'}}

async function openScope(statusConditionList: object[]) {
  const phone = simulatePhone()
  const conditionList = [{entityType: 'GEOINTO', properties: {address: 'Office', latitude: 1, longitude: 1}}]
  const ext = JSON.stringify({selectedSceneInfo: {smartType: 'auto', conditionList, statusConditionList}})
  render(<SceneRoot component="EditScene" hostProps={{ext}} />)
  fireEvent.click(await screen.findByText('Validity Scope'))
  await screen.findByText('Add Status')
  return phone
}
const press = (name: string) => fireEvent.click(screen.getAllByText(name).at(-1) ?? expect.fail(name))

test("changes a condition's rule without moving the condition in the list", async () => {
  await openScope([humidityCondition, doorCondition])
  press('Humidity:<30%')
  expect((await screen.findByRole('radio', {checked: true})).textContent).toBe('Below the set point')
  press('Within the set range')
  press('OK')
  await screen.findByText('Humidity:65%-90%')
  expect(screen.getAllByText(/^(Back door|Living room)/).map(({textContent}) => textContent)).toEqual([
    'Living room sensor',
    'Back door sensor',
  ])
})

test('adds a weather condition, then deletes all conditions in quick succession', async () => {
  const phone = await openScope([doorCondition])
  press('Add Status')
  await screen.findByText('Climate Conditions')
  press('Climate Conditions')
  await screen.findByText('Weather Changes')
  const weatherData = {type: 2, showtitle: 'Temperature', showcontent: '<5°C', cond: '{"low":5}', icon: ''}
  phone.send('smartScene', {messageType: 'selectWeatherScopeScope', weatherData})
  act(() => void pressBack())
  await screen.findByText('<5°C')
  await screen.findByText('(2/5)')

  press('Edit')
  await screen.findByText('Edit Validity Scope')
  for (const row of screen.getAllByRole('checkbox')) {
    fireEvent.click(row)
    press('Delete')
  }
  fireEvent.click(screen.getAllByLabelText('OK').at(-1) ?? expect.fail('There is no OK'))
  await screen.findByText('(0/5)')
  press('OK')
  await waitFor(() => screen.getByText('Not Set'))
})

test('replaces the selected state when another one of the same event is tapped', async () => {
  const phone = await openScope([{...doorCondition, properties: {'32000|1': ''}}])
  const item = [1, 2].map(zone => ({statusCond: `32000|${zone}`, title: `Zone ${zone}`}))
  await phone.cloud({answers: {'iot.smart.GetDeviceStatusCond': {item}}})
  press('Back door sensor')
  await screen.findByText('Zone 2')
  press('Zone 2')
  press('OK')
  const sent = () => phone.entries('call').findLast(({path}) => path === 'rn/notice')?.params
  await waitFor(() => expect(JSON.stringify(sent())).toContain('32000|2'))
})

test('omits a selected temperature reading without a rule when saving another state', async () => {
  const phone = await openScope([doorCondition])
  const dataDefinition = [{enumeration: '1', title: 'Running'}]
  const item = [
    {statusCond: '1', dataDefinition},
    {statusCond: '16000', title: 'Warmth'},
  ]
  await phone.cloud({answers: {'iot.smart.GetDeviceStatusCond': {item}}})
  press('Back door sensor')
  await screen.findByText('Warmth')
  press('Warmth')
  press('Running')
  press('OK')
  const sent = () => phone.entries('call').findLast(({path}) => path === 'rn/notice')?.params
  await waitFor(() => expect(sent()).toMatchObject({data: {conditionInfo: {properties: {1: '1'}}}}))
  expect(JSON.stringify(sent())).not.toContain('16000')
})
