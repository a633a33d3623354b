import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, describe, expect, test, vi} from 'vitest'
import {handBackAction, handBackCondition} from './handBack'
import {sendSceneMessage} from './messages'
import type {SceneNavigation} from './routes'
import type {ConditionItem, DeviceAction} from './types'

vi.mock('./messages', () => ({sendSceneMessage: vi.fn()}))

beforeEach(() => {
  localStorage.clear()
  mockHost()
  vi.clearAllMocks()
})

const createNavigation = (...openRoutes: string[]) =>
  ({
    getState: () => ({routes: openRoutes.map(name => ({name}))}),
    push: vi.fn(),
    navigate: vi.fn(),
    goBack: vi.fn(),
  }) as unknown as SceneNavigation

const goingBack = {pop: true, merge: true}

describe('a finished condition', () => {
  const trigger: ConditionItem = {entityType: 'DEVICE', entityId: 'door', entityName: 'Door', properties: {open: ''}}
  const schedule: ConditionItem = {entityType: 'TIMING', properties: {cron: '0 0 8 * * ?'}}

  test.each([
    ['a trigger', {condition: trigger, messageType: 'selectDeviceCondition'}],
    ['a schedule', {condition: schedule, messageType: 'selectTimingCondition'}],
  ])('returns to the open editor: %s', async (_case, {condition, messageType}) => {
    // The editor is registered as both "EditScene" and "editScene".
    const navigation = createNavigation('editScene', 'SelectDevice')
    await handBackCondition(navigation, {from: 'EditScene'}, condition)
    expect(sendSceneMessage).toHaveBeenCalledExactlyOnceWith({messageType, conditionInfo: condition})
    expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('editScene', undefined, goingBack)
  })

  test('returns to the validity scope screen as a status condition', async () => {
    const navigation = createNavigation('EditScene', 'ValidityScope', 'SelectDevice')
    await handBackCondition(navigation, {from: 'ValidityScope'}, trigger)
    const message = {messageType: 'selectDeviceStatusScope', conditionInfo: trigger}
    expect(sendSceneMessage).toHaveBeenCalledExactlyOnceWith(message)
    expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('ValidityScope', undefined, goingBack)
  })

  test('returns to the template screen as the properties of a schedule', async () => {
    const navigation = createNavigation('AutoDetailPage', 'TimingSchedule')
    await handBackCondition(navigation, {from: 'AutoDetailPage'}, schedule)
    const message = {messageType: 'selectTimingCondition', properties: schedule.properties}
    expect(sendSceneMessage).toHaveBeenCalledExactlyOnceWith(message)
    expect(navigation.goBack).toHaveBeenCalledOnce()
  })

  test('opens the editor with a new automation if there is none yet', async () => {
    const navigation = createNavigation('ConditionSettings', 'SelectDevice')
    await handBackCondition(navigation, {from: 'ConditionSettings'}, trigger)
    const selectedSceneInfo = {smartType: 'auto', picture: '', conditionList: [trigger]}
    expect(navigation.push).toHaveBeenCalledExactlyOnceWith('EditScene', {selectedSceneInfo})
    expect(sendSceneMessage).not.toHaveBeenCalled()
  })

  test('is dropped if the requesting screen is unknown', async () => {
    const navigation = createNavigation('SelectDevice')
    await handBackCondition(navigation, {from: undefined}, trigger)
    expect(sendSceneMessage).not.toHaveBeenCalled()
    for (const move of [navigation.push, navigation.navigate, navigation.goBack]) expect(move).not.toHaveBeenCalled()
  })
})

describe('a finished device action', () => {
  const exterior = [{enumeration: 'on', title: 'On'}]
  const action: DeviceAction = {
    entityType: 'DEVICE',
    entityId: 'lamp',
    entityName: 'Lamp',
    properties: {on: ''},
    exterior,
  }
  const device = {deviceId: 'lamp', icon: 'lamp.png'}

  test('returns to the editor', async () => {
    const navigation = createNavigation('EditScene', 'SelectDeviceAction')
    await handBackAction(navigation, 'selectDeviceAction', action, device)
    const message = {messageType: 'selectDeviceAction', actionInfo: action}
    expect(sendSceneMessage).toHaveBeenCalledExactlyOnceWith(message)
    expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('EditScene', undefined, goingBack)
  })

  test('is stored with its device before the editors in other containers receive it', async () => {
    const stored: unknown[] = []
    vi.mocked(sendSceneMessage).mockImplementationOnce(() => {
      // Don't read with `storage`, which would wait for unfinished writes. Other containers can't wait for them.
      for (const key of ['selectedDeviceInfo', 'deviceExterior', 'channelExterior'])
        stored.push(JSON.parse(localStorage.getItem(key) ?? 'null'))
    })
    await handBackAction(createNavigation('EditScene'), 'selectDeviceAction', action, device)
    expect(stored).toEqual([device, exterior, []])
  })
})
