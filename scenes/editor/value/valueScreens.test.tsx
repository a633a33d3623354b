import {backDoorSensor, climateSensor, lamp, recorder} from '@app/workbench/cloud/household/devices'
import {createDeviceCondition} from '@app/workbench/cloud/scenes/data/scenes'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../../app/plugin'
import {ShowType} from '../../common/device/showType'
// Import these lazily loaded screens up front, so that they open before a test times out.
import '../page/EditScene'
import './SelectEnumeration'
import './SelectRange'
import './SelectTabSlider'
import './SelectTime'

/** Divides the brightness by 10 to show it in percent. */
const percentScale = {range: [0, 1000], step: 10, multiple: 10, unit: '%'}
const brightLamp = createDeviceCondition(
  lamp,
  {brightness: '{"rule":">","value":250}'},
  {exterior: [{enumeration: 'brightness', title: 'Brightness: >25%', showType: ShowType.Comparison, ...percentScale}]},
)
const doorLeftOpen = createDeviceCondition(
  backDoorSensor,
  {leftOpen: 3605},
  {exterior: [{enumeration: 'leftOpen', title: 'Left open: 1h5s', showType: ShowType.Duration}]},
)
const personInYard = createDeviceCondition(
  recorder,
  {zone: 'left'},
  {
    chnId: '2',
    chnName: 'Yard',
    exterior: [{enumeration: 'zone', title: 'Zone entered: Left', showType: ShowType.List}],
  },
)
const comfortableRoom = createDeviceCondition(climateSensor, {tempe_current: '{"min":-5,"max":28,"rule":"in"}'})

type Trigger = typeof brightLamp

/** Opens the screen for a trigger's value. */
async function openValue(trigger: Trigger) {
  const phone = simulatePhone()
  openComponent(SceneRoot, 'EditScene', {selectedSceneInfo: {smartType: 'auto', conditionList: [trigger]}})
  fireEvent.click(await screen.findByText(String(trigger.entityName)))
  // The editor underneath has an OK button, too.
  await waitFor(() => expect(screen.getAllByText('OK')).toHaveLength(2))
  return phone
}
const confirm = () => fireEvent.click(screen.getAllByText('OK').at(-1) ?? expect.fail('There is no OK'))

test.each([
  ['a number', brightLamp],
  ['a duration', doorLeftOpen],
  ['an event in one channel', personInYard],
  ['a temperature range', comfortableRoom],
])('returns %s unchanged if the user only confirms it', async (_value, trigger) => {
  const phone = await openValue(trigger)
  confirm()
  const {entityId, chnId, chnName, properties, exterior} = trigger
  const data = {
    messageType: 'selectDeviceCondition',
    conditionInfo: {entityId, chnId, chnName, properties, exterior},
  }
  await waitFor(() => expect(phone.calls('rn/notice')).toMatchObject([{params: {data}}]))
})

test('keeps the number when the user selects another comparison', async () => {
  const phone = await openValue(brightLamp)
  fireEvent.click(screen.getByRole('tab', {name: '<'}))
  confirm()
  const conditionInfo = {properties: {brightness: '{"rule":"<","value":250}'}}
  await waitFor(() => expect(phone.calls('rn/notice')).toMatchObject([{params: {data: {conditionInfo}}}]))
})
