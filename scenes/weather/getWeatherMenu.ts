import {WeatherUse} from '../core/weatherUse'
import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType

/** Returns the kinds of weather conditions in the menu. `type` is a `WeatherUse`. */
export function getWeatherMenu(type: 1 | 2, isMainland: boolean): WeatherSmartType[] {
  if (type === WeatherUse.Status) {
    return isMainland ? [Temperature, Humidity] : [Temperature, Humidity, Weather]
  }
  return isMainland ? [Temperature, Humidity, Weather, Sun] : [Temperature, Humidity, Weather, Sun, Wind]
}
