import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {translation} from '@app/runtime/i18n/translation'
import type {RemoteImageName} from '../core/imageNames'
import type {Range} from '../core/types'

export const WeatherSmartType = {Temperature: 1, Humidity: 2, Wind: 3, Weather: 4, Sun: 5} as const
export type WeatherSmartType = (typeof WeatherSmartType)[keyof typeof WeatherSmartType]

export const TemperatureStandard = {Celsius: 1, Fahrenheit: 2} as const
export type TemperatureStandard = (typeof TemperatureStandard)[keyof typeof TemperatureStandard]

/** Parses the unit of a home or a stored condition. Anything unknown is Celsius. */
export const parseTemperatureStandard = (value: unknown): TemperatureStandard =>
  Number(value) === TemperatureStandard.Fahrenheit ? TemperatureStandard.Fahrenheit : TemperatureStandard.Celsius

/** Below a value, above it, or between two. */
export type WeatherRule = 'lt' | 'gt' | 'in'

interface WeatherKind {
  nameKey: string
  icon: RemoteImageName
  /** Analytics IDs of the menu row and the confirm button. */
  rowElementId: string
  confirmElementId: string
  confirmTestId: string
}

export const weatherKinds: Record<WeatherSmartType, WeatherKind> = {
  [WeatherSmartType.Temperature]: {
    nameKey: 'device_middle_page_temperature',
    icon: 'smart_icon_weather_change_temperature',
    rowElementId: 'weather_temperature_100001',
    confirmElementId: 'weatherManager_setTemperature_100003',
    confirmTestId: 'weatherManager_set',
  },
  [WeatherSmartType.Humidity]: {
    nameKey: 'device_middle_page_humidity',
    icon: 'smart_icon_weather_change_humidity',
    rowElementId: 'weather_humidity_100002',
    confirmElementId: 'weatherManager_setHumidity_100004',
    confirmTestId: 'weatherManager_set',
  },
  [WeatherSmartType.Wind]: {
    nameKey: 'smart_scene_add_conditions_weather_change_wind',
    icon: 'smart_icon_weather_change_wind_speed',
    rowElementId: 'weather_wind_100005',
    confirmElementId: 'weatherManager_setWindSpeed_100005',
    confirmTestId: 'weatherManager_set',
  },
  [WeatherSmartType.Weather]: {
    nameKey: 'smart_scene_add_conditions_weather_change_weather',
    icon: 'smart_mode_weatherchanges',
    rowElementId: 'weather_weatherChange_100003',
    confirmElementId: 'weatherManager_setWeatherChange_100001',
    confirmTestId: 'weatherManager_setWeatherChange_100001',
  },
  [WeatherSmartType.Sun]: {
    nameKey: 'smart_scene_add_conditions_weather_change_sun',
    icon: 'smart_icon_weather_change_sunrise_sunset',
    rowElementId: 'weather_sunChange_100004',
    confirmElementId: 'weatherManager_setSunChange_100002',
    confirmTestId: 'weatherManager_setSunChange_100002',
  },
}

/** Translation keys for the kinds of weather, by their number. */
export const weatherNameKeys: Readonly<Record<number, string | undefined>> = {
  1: 'homepage_weather_clear_sky',
  2: 'homepage_weather_broken_clouds',
  3: 'homepage_weather_rain',
  4: 'homepage_weather_snow',
  5: 'homepage_weather_mist',
  // The text of this key is "Dust".
  6: 'sweeper_store_dustBag',
}

export interface WeatherScale {
  range: Range
  /** Initial positions of the markers for each rule. A rule without a preset isn't offered. */
  presets: Partial<Record<WeatherRule, Range>>
  /** Part of the screen's width that the slider leaves free, in points. */
  indent: number
}

const celsius: WeatherScale = {
  range: [-40, 40],
  presets: {gt: [25, 40], lt: [-40, 25], in: [-25, 25]},
  indent: 150,
}
const fahrenheit: WeatherScale = {
  // By design, this scale and its `in` preset start at warmer temperatures than in Celsius: -8 °F is -22 °C.
  range: [-8, 104],
  presets: {gt: [77, 104], lt: [-8, 77], in: [13, 77]},
  indent: 150,
}
const humidity: WeatherScale = {
  range: [0, 100],
  presets: {gt: [50, 100], lt: [0, 50], in: [20, 80]},
  indent: 120,
}
const wind: WeatherScale = {
  range: [0, 62],
  presets: {gt: [40, 62], lt: [0, 40]},
  indent: 100,
}

interface Measured {
  smartType: WeatherSmartType
  standard: TemperatureStandard
}

/** Returns the scale for temperature, humidity or wind. Other kinds of conditions have none. */
export function getWeatherScale({smartType, standard}: Measured): WeatherScale | undefined {
  switch (smartType) {
    case WeatherSmartType.Temperature:
      return standard === TemperatureStandard.Fahrenheit ? fahrenheit : celsius
    case WeatherSmartType.Humidity:
      return humidity
    case WeatherSmartType.Wind:
      return wind
    default:
      return undefined
  }
}

/** Returns the unit of a temperature, a humidity or a wind speed. Other kinds of conditions have none. */
export function getWeatherUnit({smartType, standard}: Measured): string {
  switch (smartType) {
    case WeatherSmartType.Temperature:
      return standard === TemperatureStandard.Fahrenheit ? '°F' : '°C'
    case WeatherSmartType.Humidity:
      return '%'
    case WeatherSmartType.Wind:
      // Hebrew is also RTL, but doesn't use Arabic letters.
      return isRightToLeft() && translation.language !== 'he' ? 'م/ث' : 'm/s'
    default:
      return ''
  }
}
