import {WeatherUse} from '../core/weatherUse'
import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType

/** Returns the kinds of weather conditions in the menu. */
export function getWeatherMenu(type: WeatherUse, isMainland: boolean): WeatherSmartType[] {
  if (type === WeatherUse.Status) {
    return isMainland ? [Temperature, Humidity] : [Temperature, Humidity, Weather]
  }
  return isMainland ? [Temperature, Humidity, Weather, Sun] : [Temperature, Humidity, Weather, Sun, Wind]
}
