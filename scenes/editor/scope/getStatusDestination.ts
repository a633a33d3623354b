import {getValidKeys} from '../../common/device/properties'
import type {SceneTarget} from '../../core/routes'
import type {ConditionItem} from '../../core/types'
import {WeatherUse} from '../../core/weatherUse'
import {toPickedDevice} from '../device/toDeviceEntity'
import {buildStatusRangeParams} from '../rules/climate'

const from = 'ValidityScope'

/** Returns the screen where a status condition can be edited, if there is one. */
export function getStatusDestination(item: ConditionItem): SceneTarget | undefined {
  if (item.entityType === 'WEATHER') {
    return {route: 'WeatherManager', params: {type: WeatherUse.Status, from, cond: item.properties.cond}}
  }
  if (item.entityType !== 'DEVICE') return undefined

  const {properties} = item
  const [msgType = ''] = getValidKeys(properties)
  const params = {from, smartType: 'auto', msgType, properties, deviceInfo: toPickedDevice(item)} as const
  const climateParams = buildStatusRangeParams(msgType, properties[msgType])
  if (climateParams) return {route: 'SelectMuilteRange', params: {...params, ...climateParams}}
  return {route: 'SelectDeviceStatus', params}
}
