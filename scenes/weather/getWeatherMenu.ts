import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType

/**
 * Returns the kinds of weather conditions in the menu. `type` 2 has only those that can restrict when an automation
 * runs. The mainland edition omits the last kind of either list.
 */
export function getWeatherMenu(type: 1 | 2, isMainland: boolean): WeatherSmartType[] {
  const offered = type === 2 ? [Temperature, Humidity, Weather] : [Temperature, Humidity, Weather, Sun, Wind]
  return isMainland ? offered.slice(0, -1) : offered
}
