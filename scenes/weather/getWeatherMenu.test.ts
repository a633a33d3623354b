import {expect, test} from 'vitest'
import {WeatherUse} from '../core/weatherUse'
import {getWeatherMenu} from './getWeatherMenu'
import {WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun, Wind} = WeatherSmartType
const {Trigger, Status} = WeatherUse

test.each([
  ['triggers', {use: Trigger, isMainland: false, kinds: [Temperature, Humidity, Weather, Sun, Wind]}],
  ['triggers in the mainland edition', {use: Trigger, isMainland: true, kinds: [Temperature, Humidity, Weather, Sun]}],
  ['status conditions', {use: Status, isMainland: false, kinds: [Temperature, Humidity, Weather]}],
  ['status conditions in the mainland edition', {use: Status, isMainland: true, kinds: [Temperature, Humidity]}],
])('lists the kinds of weather for %s', (_use, {use, isMainland, kinds}) => {
  expect(getWeatherMenu(use, isMainland)).toEqual(kinds)
})
