import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherData} from '../../core/messages'
import type {WeatherCondition} from '../../core/types'

/** Converts the result of the weather screens to a scene condition. */
export const weatherItem = ({showtitle, showcontent, icon, type, cond}: WeatherData): WeatherCondition => ({
  showTitle: showtitle,
  showContent: showcontent,
  icon,
  properties: {type, cond: JSON.stringify({...fieldsOf(cond), gspType: isMainland() ? 'GCJ02' : 'wgs84'})},
  entityType: 'WEATHER',
})

/**
 * Parses a condition, which other containers may send as an object. Its old coordinate system is dropped, so that the
 * edition's own comes last.
 */
function fieldsOf(cond: unknown): object {
  const {gspType: _former, ...fields} = Object(typeof cond === 'string' ? JSON.parse(cond) : cond)
  return fields
}
