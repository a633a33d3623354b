import {act, renderHook} from '@testing-library/react'
import {expect, test} from 'vitest'
import {type PickData, usePickerSelection} from './usePickerSelection'

const toItem = (label: string) => ({label, value: label})
const rooms = ['Kitchen', 'Bedroom'].map(toItem)
const devices = ['Lamp', 'Camera', 'Fan'].map(toItem)

const bedroomRow = 1
const fanRow = 2

/** Selects the camera in the kitchen. Then turns the wheels to "Fan" and "Bedroom" before the component renders again. */
function turnBothWheels(data: PickData) {
  const columnCount = 2
  const {result} = renderHook(() => usePickerSelection(data, ['Kitchen', 'Camera'], columnCount))
  act(() => {
    result.current.pick(1, fanRow)
    result.current.pick(0, bedroomRow)
  })
  return result.current.result.map(({label}) => label)
}

test('in a tree, a new selection resets the next column', () => {
  const devicesByRoom = rooms.map(room => ({...room, children: devices}))
  expect(turnBothWheels(devicesByRoom)).toEqual(['Bedroom', 'Lamp'])
})

test('independent columns keep their selection', () => {
  expect(turnBothWheels([rooms, devices])).toEqual(['Bedroom', 'Fan'])
})
