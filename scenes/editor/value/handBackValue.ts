import {reportError} from '@app/runtime/errors/reportError'
import {handBackCondition} from '../../core/handBack'
import type {SceneNavigation, ValueRequest} from '../../core/routes'
import type {DeviceCondition} from '../../core/types'
import {ofDevice} from '../device/ofDevice'

interface ValueScreen {
  navigation: SceneNavigation
  route: {params: ValueRequest}
}

type Value = Pick<DeviceCondition, 'properties'> & Partial<DeviceCondition>

/** Passes the trigger with its value back to the editor. */
export function handBackValue({navigation, route}: ValueScreen, value: Value): void {
  const {deviceInfo, from, smartType} = route.params
  const condition = {...ofDevice(deviceInfo), ...value}
  handBackCondition(navigation, {from, smartType, device: deviceInfo}, condition).catch(reportError)
}
