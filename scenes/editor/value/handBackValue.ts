import {reportError} from '@app/runtime/errors/reportError'
import {handBackCondition} from '../../core/handBack'
import type {SceneNavigation, ValuePickerParams} from '../../core/routes'
import type {DeviceCondition} from '../../core/types'
import {toDeviceEntity} from '../device/toDeviceEntity'

interface ValueScreen {
  navigation: SceneNavigation
  route: {params: ValuePickerParams}
}

type Value = Pick<DeviceCondition, 'properties'> & Partial<DeviceCondition>

/** Returns the trigger with its value to the screen that requested it. */
export function handBackValue({navigation, route}: ValueScreen, value: Value): void {
  const {deviceInfo, from, smartType} = route.params
  const condition = {...toDeviceEntity(deviceInfo), ...value}
  handBackCondition(navigation, {from, smartType, device: deviceInfo}, condition).catch(reportError)
}
