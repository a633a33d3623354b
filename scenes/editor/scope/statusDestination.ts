import {getValidKeys} from '../../common/properties'
import type {ConditionItem} from '../../core/types'
import {statusRange} from '../value/climate'

const from = 'ValidityScope'

/** Where a status condition is changed. */
export function statusDestination(item: ConditionItem): {route: string; params: object} | undefined {
  if (item.entityType === 'WEATHER')
    return {route: 'WeatherManager', params: {type: 2, from, cond: item.properties.cond, isEdit: true}}
  if (item.entityType !== 'DEVICE') return undefined

  const {properties, entityId, entityName} = item
  const [msgType = ''] = getValidKeys(properties)
  const deviceInfo = {...item, deviceId: entityId, name: entityName}
  const params = {from, type: 3, smartType: 'auto', msgType, properties, deviceInfo}
  const climate = statusRange(msgType, properties[msgType])
  return {route: climate ? 'SelectMuilteRange' : 'SelectDeviceStatus', params: {...params, ...climate}}
}
