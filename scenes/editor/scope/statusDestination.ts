import {getValidKeys} from '../../common/properties'
import {getStatusRange} from '../../common/ranges'
import type {ConditionItem} from '../../core/types'
import {readValue} from '../rows/readValue'
import {climateOf} from '../value/climate'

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
  const climate = climateOf[msgType]
  if (!climate) return {route: 'SelectDeviceStatus', params}
  const {type, unit, range} = climate
  const value = readValue(properties[msgType])
  return {
    route: 'SelectMuilteRange',
    params: {...params, type, unit, range, rule: value.rule, list: getStatusRange(value, range)},
  }
}
