import {describe, expect, test} from 'vitest'
import type {ActionItem, ConditionItem} from '../../core/types'
import {type EditedLists, type EditedListsAction, editedListsReducer} from './editedLists'

interface Lists {
  conditionList: ConditionItem[]
  actionList: ActionItem[]
}
type Action = EditedListsAction<keyof Lists>

/** Creates a condition or an action of a device. */
const createItem = (device: string) => ({
  entityType: 'DEVICE' as const,
  entityId: device,
  entityName: device,
  properties: {on: ''},
  renderKey: device,
})
const door = createItem('door')
const gate = createItem('gate')
const lamp = createItem('lamp')
const siren = createItem('siren')
const fan = createItem('fan')

const opened: EditedLists<Lists> = {lists: {conditionList: [door, gate], actionList: [lamp, siren]}, edited: false}

const change = (...steps: Action[]) => steps.reduce(editedListsReducer<Lists>, opened)
const enterEditMode: Action = {type: 'enterEditMode'}

describe('a result from another screen', () => {
  const addFan: Action = {type: 'resultReceived', list: 'actionList', item: fan, isNew: true}

  test('changes nothing if its row has been deleted', () => {
    const updateDeletedFan: Action = {type: 'resultReceived', list: 'actionList', item: fan, isNew: false}
    expect(change(updateDeletedFan)).toBe(opened)
  })

  test('is added only once if it arrives twice', () => {
    expect(change(addFan, addFan).lists.actionList).toEqual([lamp, siren, fan])
  })

  test.each([
    ['the new order if the user confirms it', {type: 'apply', actionList: [siren, lamp, fan]}],
    ['the old order if the user discards the new one', {type: 'discard', actionList: [lamp, siren, fan]}],
  ] as const)('that arrives in edit mode is added to %s', (_name, {type, actionList}) => {
    const reorder: Action = {type: 'reorder', list: 'actionList', items: [siren, lamp]}
    expect(change(enterEditMode, reorder, addFan, {type}).lists.actionList).toEqual(actionList)
  })
})

describe('edit mode', () => {
  const selectDoorAndLamp: Action[] = [
    {type: 'choose', key: 'door'},
    {type: 'choose', key: 'lamp'},
  ]

  test('deletes the selected rows once the user confirms', () => {
    const state = change(enterEditMode, ...selectDoorAndLamp, {type: 'deleteChosen'}, {type: 'apply'})
    expect(state).toEqual({lists: {conditionList: [gate], actionList: [siren]}, edited: true})
  })

  test('restores the deleted rows if the user discards the changes', () => {
    const state = change(enterEditMode, ...selectDoorAndLamp, {type: 'deleteChosen'}, {type: 'discard'})
    expect(state).toEqual(opened)
  })

  test('deselects the rows of a list when the user drags one of them', () => {
    const state = change(enterEditMode, ...selectDoorAndLamp, {type: 'dragStarted', list: 'conditionList'})
    expect(state.editModeState?.chosen).toEqual(['lamp'])
  })
})
