import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherData} from '../../core/messages'
import type {WeatherCondition} from '../../core/types'

/** Result of the weather screens. In other containers, `cond` may be an object instead of JSON. */
type ReceivedWeatherData = Omit<WeatherData, 'cond'> & {cond: string | object}

/** Converts the result of the weather screens to a scene condition. */
export function toWeatherCondition({showtitle, showcontent, icon, type, cond}: ReceivedWeatherData): WeatherCondition {
  const gspType = isMainland() ? 'GCJ02' : 'wgs84'
  return {
    showTitle: showtitle,
    showContent: showcontent,
    icon,
    properties: {type, cond: JSON.stringify({...parseCondFields(cond), gspType})},
    entityType: 'WEATHER',
  }
}

/** Parses a condition. Removes `gspType`, so that the caller can append the edition's own. */
function parseCondFields(cond: string | object): object {
  const condition = typeof cond === 'string' ? JSON.parse(cond) : cond
  const {gspType: _formerType, ...fields} = {...condition}
  return fields
}
