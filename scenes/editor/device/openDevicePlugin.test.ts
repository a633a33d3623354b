import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {loadEditorValues} from '../../core/editorStorage'
import type {DeviceAction} from '../../core/types'
import {editInDevicePlugin} from './openDevicePlugin'

const action: DeviceAction = {
  entityType: 'DEVICE',
  entityId: 'vacuum',
  entityName: 'Vacuum',
  productId: 'P5',
  icon: 'vacuum.png',
  properties: {show: 'Clean', command: '{}'},
}

test("opens the device's own plug-in with the action to edit", async () => {
  const phone = simulatePhone()
  await editInDevicePlugin(action)
  // `mk` is the key of the plug-in's module, and `mn` the name of the component to open.
  expect(phone.calls('common/startModule')).toMatchObject([
    {params: {mk: 'P5-Middle', mn: 'P5', ext: {deviceId: 'vacuum', cmd: '{}', intelligencEditType: 'edit'}}},
  ])
})

test("stores the device's name and icon, which the plug-in's result won't contain", async () => {
  simulatePhone()
  await editInDevicePlugin(action)
  expect(await loadEditorValues('selectedPanelInfo')).toEqual({selectedPanelInfo: {name: 'Vacuum', icon: 'vacuum.png'}})
})
