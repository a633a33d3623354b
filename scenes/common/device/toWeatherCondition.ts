import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherData} from '../../core/messages'
import type {WeatherCondition} from '../../core/types'

/** Converts the result of the weather screens to a scene condition. */
export function toWeatherCondition({showtitle, showcontent, icon, type, cond}: WeatherData): WeatherCondition {
  const gspType = isMainland() ? 'GCJ02' : 'wgs84'
  return {
    showTitle: showtitle,
    showContent: showcontent,
    icon,
    properties: {type, cond: JSON.stringify({...parseCondFields(cond), gspType})},
    entityType: 'WEATHER',
  }
}

/**
 * Parses a condition, which is a JSON string or, from other containers, an object. Removes `gspType`, so that the
 * caller can append the edition's own.
 */
function parseCondFields(cond: unknown): object {
  const condition = typeof cond === 'string' ? JSON.parse(cond) : cond
  const {gspType: _formerType, ...fields} = {...condition}
  return fields
}
