import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, test, vi} from 'vitest'
import {handBackAction, handBackCondition} from './handBack'
import type {SceneNavigation} from './routes'
import {storage} from './storage'
import type {ActionItem, ConditionItem} from './types'

const sent = vi.hoisted(() => [] as Record<string, unknown>[])
vi.mock('./messages', () => ({sendSceneMessage: (message: Record<string, unknown>) => sent.push(message)}))

beforeEach(() => {
  mockHost()
  sent.length = 0
})

function navigator(...routes: string[]) {
  const navigationCalls: unknown[][] = []
  const record =
    (how: string) =>
    (...to: unknown[]) =>
      navigationCalls.push([how, ...to.slice(0, 2).filter(Boolean)])
  const navigation = {
    getState: () => ({routes: routes.map(name => ({name}))}),
    push: record('push'),
    navigate: record('to'),
    goBack: record('back'),
  }
  return {navigation: navigation as unknown as SceneNavigation, navigationCalls}
}

const trigger = {entityType: 'DEVICE', entityId: 'd1', entityName: 'Door', properties: {open: ''}} as ConditionItem
const schedule: ConditionItem = {entityType: 'TIMING', properties: {cron: '0 0 8 * * ?'}}

test.each<[string, ConditionItem, string | undefined, unknown[], unknown[]]>([
  ['returns a trigger to the editor', trigger, 'EditScene', ['to', 'editScene'], ['selectDeviceCondition']],
  [
    'returns a device state to the validity scope screen',
    trigger,
    'ValidityScope',
    ['to', 'ValidityScope'],
    ['selectDeviceStatusScope'],
  ],
  ['returns a schedule to the editor', schedule, 'EditScene', ['to', 'editScene'], ['selectTimingCondition']],
  ['returns a schedule to the template screen', schedule, 'AutoDetailPage', ['back'], ['selectTimingCondition']],
  [
    'opens the editor for a new automation with its first condition',
    trigger,
    'ConditionSettings',
    ['push', 'EditScene', {selectedSceneInfo: {smartType: 'auto', picture: '', conditionList: [trigger]}}],
    [],
  ],
])('%s', async (_case, condition, from, way, messages) => {
  const {navigation, navigationCalls} = navigator('editScene', 'ValidityScope', 'SelectDevice')
  await handBackCondition(navigation, {from}, condition)
  expect(navigationCalls).toEqual([way])
  expect(sent.map(({messageType}) => messageType)).toEqual(messages)
})

test('does nothing if the requesting screen is unknown', async () => {
  const {navigation, navigationCalls} = navigator()
  await handBackCondition(navigation, {from: undefined}, trigger)
  expect([navigationCalls, sent]).toEqual([[], []])
})

test('sends a device action and stores the data that the editor reads with it', async () => {
  const {navigation, navigationCalls} = navigator('EditScene', 'SelectDeviceAction')
  const exterior = [{enumeration: 'on', title: 'On'}]
  const done = {entityType: 'DEVICE', entityId: 'd1', entityName: 'Lamp', properties: {on: ''}, exterior} as ActionItem
  await handBackAction(navigation, 'selectDeviceAction', done, {deviceId: 'd1', icon: 'lamp.png'})
  expect(sent).toEqual([{messageType: 'selectDeviceAction', actionInfo: done}])
  expect(navigationCalls).toEqual([['to', 'EditScene']])
  expect(await storage.multiGet(['selectedDeviceInfo', 'deviceExterior', 'channelExterior'])).toEqual({
    selectedDeviceInfo: {deviceId: 'd1', icon: 'lamp.png'},
    deviceExterior: exterior,
    channelExterior: [],
  })
})
