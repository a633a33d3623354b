import {isMainland} from '@app/runtime/edition/edition'
import type {WeatherData} from '../../core/messages'
import type {WeatherCondition} from '../../core/types'

/** The condition that the weather pages' answer stands for. */
export const weatherItem = ({showtitle, showcontent, icon, type, cond}: WeatherData): WeatherCondition => ({
  showTitle: showtitle,
  showContent: showcontent,
  icon,
  properties: {type, cond: JSON.stringify({...fieldsOf(cond), gspType: isMainland() ? 'GCJ02' : 'wgs84'})},
  entityType: 'WEATHER',
})

/** Other containers may send the record itself. The edition's coordinate system goes last, in place of a former one. */
function fieldsOf(cond: unknown): object {
  const {gspType: _former, ...fields} = Object(typeof cond === 'string' ? JSON.parse(cond) : cond)
  return fields
}
