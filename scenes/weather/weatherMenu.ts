import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType

/**
 * Returns the kinds of weather conditions in the menu. With `type` 2, only those that can limit an automation. The
 * mainland edition omits the last one.
 */
export function weatherMenu(type: 1 | 2, isMainland: boolean): WeatherSmartType[] {
  const offered = type === 2 ? [Temperature, Humidity, Weather] : [Temperature, Humidity, Weather, Sun, Wind]
  return isMainland ? offered.slice(0, -1) : offered
}
