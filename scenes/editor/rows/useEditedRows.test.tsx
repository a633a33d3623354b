import {mockHost} from '@app/workbench/test/mockHost'
import {renderHook} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {storage} from '../../core/storage'
import type {DeviceAction} from '../../core/types'
import {useEditedRows} from './useEditedRows'

beforeEach(() => void mockHost())

const createAction = (device: string): DeviceAction => ({
  entityType: 'DEVICE',
  entityId: device,
  entityName: device,
  properties: {on: ''},
})
const lamp = {...createAction('lamp'), renderKey: 'lamp row'}
const siren = {...createAction('siren'), renderKey: 'siren row', delay: {minute: 1, second: 0}}

function renderActions() {
  const dispatch = vi.fn()
  const {result} = renderHook(() => useEditedRows<'actionList'>(dispatch))
  const {startEditing, applyResult} = result.current
  return {
    dispatch,
    /** Opens a row's screen, or the one for a new action. Returns the key of the row. */
    open: (action?: DeviceAction) => startEditing('actionList', [lamp, siren], action),
    /** Receives the result of the other screen. */
    receive: (action: DeviceAction) => applyResult('actionList', action),
  }
}

test.each([
  ["an open row's index", {opened: siren, selectedActionIndex: 1}],
  ['the index -1 for a new row', {opened: undefined, selectedActionIndex: -1}],
])('stores the list and %s for screens in other containers', async (_case, {opened, selectedActionIndex}) => {
  const {open} = renderActions()
  await open(opened)
  const stored = await storage.multiGet(['selectedActionIndex', 'actionList'])
  expect(stored).toEqual({selectedActionIndex, actionList: [lamp, siren]})
})

test('applies a result to the row that it was built from, even if another row is open by now', async () => {
  const {open, receive, dispatch} = renderActions()
  await open(siren)
  await open(lamp)
  receive(siren)
  const item = expect.objectContaining({entityId: 'siren', renderKey: 'siren row'})
  expect(dispatch).toHaveBeenCalledExactlyOnceWith({type: 'resultReceived', list: 'actionList', isNew: false, item})
})

test("leaves a result's delay out, because only the list itself changes delays", async () => {
  const {open, receive, dispatch} = renderActions()
  await open(siren)
  receive(siren)
  expect(dispatch.mock.lastCall?.[0].item).not.toHaveProperty('delay')
})

test('adds a new row that starts without a delay', async () => {
  const {open, receive, dispatch} = renderActions()
  await open()
  receive(createAction('fan'))
  const item = {entityId: 'fan', delay: {minute: 0, second: 0}}
  expect(dispatch.mock.lastCall).toMatchObject([{isNew: true, item}])
})

test('applies a repeated result to the row that the first one has added', async () => {
  const {open, receive, dispatch} = renderActions()
  const newRowKey = await open()
  receive(createAction('fan'))
  receive(createAction('fan'))
  expect(dispatch.mock.lastCall).toMatchObject([{isNew: false, item: {renderKey: newRowKey}}])
})
