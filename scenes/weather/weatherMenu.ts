import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType

/** What the menu offers. `type` 2: only what can limit an automation. The mainland edition goes without the last. */
export function weatherMenu(type: 1 | 2, isMainland: boolean): WeatherSmartType[] {
  const offered = type === 2 ? [Temperature, Humidity, Weather] : [Temperature, Humidity, Weather, Sun, Wind]
  return isMainland ? offered.slice(0, -1) : offered
}
